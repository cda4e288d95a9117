using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Goes from bone to bone in the eighteenth stage, and fights the enemies that come out between the ribs.</summary>
internal abstract class Stage18Player : CarefulPlayer
{
    private const string Cave = "Into the cave";
    private const int InTheSkull = 2; // goals are done when nobody lives there any more
    private const int Together = 3; // with the hero; single squads would only feed the wolves
    private const float Threat = 240, Weak = 0.45f, Healed = 0.9f, Near = 130;

    private static readonly string[] bones = ["targetableBoneState1", "targetableBoneState2", "targetableBoneState3"];
    private static readonly string[] army = ["ArmyGunner", "MasterGuardian", "MechaBrawler"]; // for the bones, the wolves, and the wolves
    private static readonly Vector2[] camps = [new(-880, -600), new(-300, -170), new(500, 300), new(860, 400)];

    private static readonly Vector2 landing = new(-1080, -650);

    private int deployed;
    private bool isResting;

    /// <summary>The hero takes no squads along.</summary>
    protected virtual bool IsAlone => false;

    /// <summary>Where the units stay while they break a bone.</summary>
    protected abstract Vector2 BesideBone(int bone);

    /// <summary>The same place, or one beside it if something will fall there.</summary>
    protected virtual Vector2 StepAside(Vector2 place) => place;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            var bone = Array.FindIndex(bones, static name => SceneObject.Find(name)!.Get<HealthBehaviour>()!.IsAlive());
            var camp = camps[bone < 0 ? camps.Length - 1 : bone];
            var rear = Squads.Count > 0 ? Squads[0].Transform.Position.ToVector2() : landing; // units can only land where the player sees
            while (!IsAlone && Deploy(army[deployed % army.Length], rear)) deployed++;
            CallHero(rear);
            isResting = !IsAlone && Squads.Count < Together || (isResting ? Health < Healed : Health < Weak);
            var visitor = FindThreat(Threat);
            if (visitor != null) UsePowers(visitor.Value);
            var place = StepAside(visitor ?? (bone < 0 ? Goal < InTheSkull ? camp : PlaceOf(Cave) : isResting ? camp : BesideBone(bone)));
            SendAll(place, Near);
            if (bone >= 0) Mark(bones[bone], visitor == null && !isResting && AreAllNear(place, Near)); // they ignore all else then
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    /// <summary>Soldiers only attack bones that have been clicked.</summary>
    private void Mark(string name, bool marked)
    {
        var bone = SceneObject.Find(name)!.Get<TargetableBehaviour>()!;
        if (bone.IsTargetable() && Player.IsManualTarget(bone) != marked) Player.ToggleManualTarget(bone);
    }
}

/// <summary>Attacks from the road, and leaves the place where a bone will fall as soon as it is marked.</summary>
[PlaysStage("Stage18", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage18Winner : Stage18Player
{
    private const float Circle = 190; // a little more than it strikes

    private static readonly Vector2[] sides = [new(-740, -470), new(-10, 20), new(800, 480)];

    public override bool Wins => true;

    protected override Vector2 BesideBone(int bone) => sides[bone];

    protected override Vector2 StepAside(Vector2 place)
    {
        if (SceneObject.FindFirst<ProjectileWarningDecal>() is not { } mark) return place;
        var center = mark.Transform.Position.ToVector2();
        var way = place - center;
        return way.Length() > Circle ? place : center + Vector2.Normalize(way) * Circle;
    }
}

/// <summary>Goes alone, and stands in the shadow, because it is cooler there.</summary>
[PlaysStage("Stage18", GameDifficulty.Normal)]
internal sealed class Stage18Sleepwalker : Stage18Player
{
    private static readonly string[] shadows = ["damagePosition1", "damagePosition2", "damagePosition3"];

    public override bool Wins => false;

    protected override bool IsAlone => true;

    protected override Vector2 BesideBone(int bone) => PlaceOf(shadows[bone]);
}
