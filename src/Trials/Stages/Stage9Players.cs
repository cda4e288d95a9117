using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Goes to the eye of the ninth stage along the lower lid.</summary>
internal abstract class Stage9Player : StagePlayer
{
    protected const string FirstCrystals = "Checkpoint1", LidCrystals = "Checkpoint2", EyeCrystals = "Checkpoint3";
    protected const string LidSpawner = "EnemyPeripheralSpawnerCentralBottom";

    protected static readonly Vector2 Home = new(-690, -200), AtConsole = new(0, -85);

    protected static bool IsOurs(string place) => SceneObject.Find(place)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    protected static bool Stands(string name) => SceneObject.Find(name) != null;

    protected static Vector2 Beside(string place) => PlaceOf(place) + new Vector2(0, -45);
}

/// <summary>
/// Clears the lower lid, captures three groups of crystals and builds guns at the eye before it touches the console. Then all units
/// surround the console.
/// </summary>
[PlaysStage("Stage9", GameDifficulty.Normal)]
internal sealed class Stage9Winner : Stage9Player
{
    private const float Weak = 0.45f, Healed = 0.9f;

    private static readonly string[] army = ["ArmyMarine", "ArmySniper", "ArmyGunner"];

    private int deployed;
    private bool isResting;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            foreach (var crystals in (string[])[EyeCrystals, LidCrystals, FirstCrystals])
                if (IsOurs(crystals) && Player.currentCommandPoints == 0) BuildTower(crystals, crystals == EyeCrystals ? TowerType.ROCKET : TowerType.MINIGUN);
            if (Goal > 0) ImproveGuns();
            if (IsOurs(FirstCrystals))
                while (Deploy(army[deployed % army.Length], NextBase())) deployed++;
            CallHero(NextBase());
            UsePowersOnCrowds();
            SendAll(NextPlace());
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private static Vector2 NextBase() => IsOurs(EyeCrystals) ? Beside(EyeCrystals) : IsOurs(LidCrystals) ? Beside(LidCrystals) : Home;

    private static bool HasRoomForGuns(string crystals) =>
        SceneObject.Find(crystals)!.Get<CheckpointScript>()!.GetStructure() is var refinery && (refinery == null
            || refinery.Get<CheckpointStructureScript>()!.GetTowerHolders().Exists(static site => site.CanFortify && site.IsActiveAndEnabled));

    private Vector2 NextPlace()
    {
        if (Goal > 0) return AtConsole;
        isResting = isResting ? Health < Healed : Health < Weak;
        if (!IsOurs(FirstCrystals)) return Beside(FirstCrystals);
        if (isResting) return NextBase();
        if (SceneObject.Find("PickupCommandPoint") is { } gift) return gift.Transform.Position.ToVector2();
        if (Stands(LidSpawner) && SceneObject.Find(LidSpawner)!.ActiveInScene) return Beside(LidSpawner);
        if (!IsOurs(LidCrystals)) return Beside(LidCrystals);
        return IsOurs(EyeCrystals) && !HasRoomForGuns(EyeCrystals) ? AtConsole : Beside(EyeCrystals);
    }
}

/// <summary>Runs to the console, captures it, and goes back to enjoy the view.</summary>
[PlaysStage("Stage9", GameDifficulty.Normal)]
internal sealed class Stage9Tourist : Stage9Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (Goal == 0)
        {
            SendAll(AtConsole);
            CallHero(Home);
            yield return Wait.Seconds(0.5f);
        }
        SendAll(Home);
    }
}
