using System.Numerics;
using Quellmarch.Bosses;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Calls Clerk Zero, and notes how long each of his acts takes.</summary>
internal abstract class ClerkPlayer : StagePlayer
{
    private int act;
    private double begin;

    protected ClerkZeroArena Arena => (ClerkZeroArena)TriggerLogic.Current!;
    protected Vector2 Boss => Arena.boss.Transform.Position.ToVector2();

    protected override IEnumerator<Wait> Play()
    {
        Arena.CallBoss();
        while (true)
        {
            Fight();
            yield return Wait.Seconds(0.5f); // a look around
        }
    }

    protected abstract void Fight();

    protected override void OnPhysicsStep()
    {
        if (Arena.Act == act) return;
        if (act > 0) Notes.Add($"Act {act} took {TimeSpan.FromSeconds(Time.Now - begin):mm\\:ss}");
        (act, begin) = (Arena.Act, Time.Now);
    }
}

/// <summary>Stays near him with those who reach him in the air, out of the way of diving minions. Who has a beam behind him runs.</summary>
internal sealed class ClerkWinner : ClerkPlayer
{
    private const float TooNear = 130, Run = 160, Spread = 0.8f, Dodge = 0.7f;

    private static readonly string[] Army = ["ArmyMarine", "ArmySniper", "ArmyGunner"];
    private static readonly string[] Refineries = ["West refinery", "East refinery"];
    private static readonly Vector2 Around = new(240, 160), Corner = new(350, 260), OtherCorner = new(2050, 1200);

    private int deployed;

    public override bool Wins => true;

    protected override void Fight()
    {
        var landing = PlaceOf("South station");
        while (Deploy(Army[deployed % Army.Length], landing)) deployed++;
        CallHero(landing);
        for (var i = 0; i < Squads.Count; i++)
        {
            if (Squads[i].IsTeleporting) continue;
            var place = Squads[i].Transform.Position.ToVector2();
            var danger = GetDanger(place);
            var destination = danger == Vector2.Zero ? GetPost(i) : Vector2.Clamp(place + Vector2.Normalize(danger) * Run, Corner, OtherCorner);
            if (Squads[i].rallyPoint != destination) Squads[i].ChangeSquadPosition(destination, showFeedback: false);
        }
    }

    /// <summary>Around him. One of them sees to a lost refinery first.</summary>
    private Vector2 GetPost(int squad)
    {
        if (squad == 0 && Array.Find(Refineries, IsLost) is { } lost) return PlaceOf(lost);
        var angle = -MathF.PI / 2 + Spread * (squad - (Squads.Count - 1) / 2f);
        if (Arena.Clerk!.CurrentState is EnemyPeripheralBossAIFirstState { IsSacrificing: true }) angle += Dodge;
        return Boss + Around * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
    }

    private static bool IsLost(string refinery) => SceneObject.Find(refinery)!.Get<CheckpointScript>()!.GetStructure() == null;

    /// <summary>Away from all beams that are near. Whoever is farther off goes on shooting: in the end he fires until he falls.</summary>
    private Vector2 GetDanger(Vector2 place)
    {
        var away = Vector2.Zero;
        foreach (var beam in Arena.Clerk!.controller.BeamGuns)
        {
            var way = place - beam.Transform.Position.ToVector2();
            if (beam.IsActivated && way.Length() is > 0 and < TooNear) away += way / way.LengthSquared();
        }
        return away;
    }
}

/// <summary>Leaves his people where they stand, his hero too when he lands again. Who doesn't call him could still win.</summary>
internal sealed class ClerkOnlooker : ClerkPlayer
{
    public override bool Wins => false;

    protected override void Fight() => CallHero(PlaceOf("South station"));
}
