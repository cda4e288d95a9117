using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Leads the hero around the horseshoe. It only moves on when no enemies are near and all units have recovered.</summary>
internal abstract class Stage2Player : StagePlayer
{
    private const float Sight = 300, Near = 60, Weak = 0.7f, Healed = 0.95f;
    private const int Patience = 30;
    private const string FirstCrystals = "Checkpoint1", CrystalsAtDish = "Checkpoint2";

    private static readonly Vector2[] valley = [new(-330, -210), new(-400, 0), new(-480, 130)];
    private static readonly Vector2[] way = [new(-100, 460), new(300, 340), new(820, 390), new(1010, 330), new(710, 200)]; // with a command point

    private static readonly string[] army = ["ArmyMarine", "ArmySniper", "ArmyMarine", "ArmyMarine"];

    private int deployed;
    private bool isResting;

    private bool IsHeroThere => Player.GetMainHeroSquad()!.Object.ActiveSelf;

    private static bool IsOurs(string crystals) => SceneObject.Find(crystals)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    private IEnumerator<Wait> LandHero()
    {
        while (!IsHeroThere)
        {
            CallHero(PlaceOf("HeroStartPositionAlternative"));
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>All units go there and stay until it is quiet. Enemies that keep away are attacked.</summary>
    private IEnumerator<Wait> Clear(Vector2 place)
    {
        for (var looks = 1; isResting || !AreAllNear(place, Near) || FindEnemy(place) != null; looks++)
        {
            var lurker = looks % Patience == 0 ? FindEnemy(place) : null;
            if (lurker == null) GoOn(place);
            else SendAll(lurker.GetPosition());
            yield return Wait.Seconds(lurker == null ? 0.5f : 4);
        }
    }

    /// <summary>Destroys what the swarm has built there first.</summary>
    private IEnumerator<Wait> Take(string crystals, Vector2 from)
    {
        var place = PlaceOf(crystals) + from;
        while (!IsOurs(crystals))
        {
            GoOn(place);
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>Fights on the way, and rests after it.</summary>
    private void GoOn(Vector2 place)
    {
        Deploy();
        isResting = isResting ? Health < Healed : Health < Weak;
        var isFighting = Squads.Exists(squad => FindEnemies(squad.Transform.Position.ToVector2(), Sight).Count > 0);
        if (isFighting) UseHeroPowers();
        if (isFighting || !isResting) AttackMove(place);
    }

    /// <summary>With three squads, and past both nests that will later attack from behind.</summary>
    protected IEnumerator<Wait> MarchToDish()
    {
        yield return Do(LandHero());
        foreach (var place in valley) yield return Do(Clear(place));
        yield return Do(Take(FirstCrystals, new(80, -40)));
        while (Squads.Count < 3)
        {
            Deploy();
            yield return Wait.Seconds(1);
        }
        foreach (var place in way) yield return Do(Clear(place));
        yield return Do(Take(CrystalsAtDish, new(20, 60)));
    }

    /// <summary>Includes the hero once he has recovered after his death.</summary>
    protected void Deploy()
    {
        var place = IsOurs(CrystalsAtDish) ? PlaceOf(CrystalsAtDish) + new Vector2(-60, 40) : PlaceOf(FirstCrystals) + new Vector2(150, -60);
        if (Deploy(army[deployed % army.Length], place)) deployed++;
        if (IsHeroThere) return;
        var squad = Squads.Find(static squad => squad is not HeroSquadBehaviour);
        if (squad != null) CallHero(squad.Transform.Position.ToVector2());
    }

    /// <summary>Nests count too.</summary>
    private TargetableBehaviour? FindEnemy(Vector2 place) => World.GetPlayerUnits(Players.PLAYER_1).Find(enemy =>
        enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object) && Vector2.Distance(enemy.GetPosition(), place) < Sight);
}

/// <summary>Stays between the dish and the swarm, and uses there what the stage has taught.</summary>
[PlaysStage("Stage2", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage2Winner : Stage2Player
{
    private const float Reach = 250;

    private static readonly string[] help = ["First help", "Second help"];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        yield return Do(MarchToDish());
        var place = PlaceOf("ArmyStructureSatcom") + new Vector2(130, -50);
        while (true)
        {
            Deploy();
            if (FindEnemies(place, Reach) is [var enemy, ..])
            {
                AttackMove(place);
                UseHeroPowers();
                ThrowGun(enemy.GetPosition());
            }
            else AttackMove(help.FirstOrDefault(IsThere) is { } gift ? PlaceOf(gift) : place);
            yield return Wait.Seconds(0.5f);
        }
    }

    private static bool IsThere(string gift) => SceneObject.Find(gift) is { ActiveInScene: true };
}

/// <summary>Starts the dish and leaves.</summary>
[PlaysStage("Stage2", GameDifficulty.Normal)]
internal sealed class Stage2Deserter : Stage2Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        yield return Do(MarchToDish());
        SendAll(PlaceOf("HeroStartPositionAlternative"));
    }
}
