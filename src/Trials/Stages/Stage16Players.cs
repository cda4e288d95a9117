using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Has a hero and barracks in the sixteenth stage, and no one else.</summary>
internal abstract class Stage16Player : StagePlayer
{
    protected const string Home = "GaarHolder4", West = "GaarHolder1", East = "GaarHolder2", North = "GaarHolder3";

    protected static readonly Vector2 Camp = new(-1060, -60);

    private readonly Dictionary<string, TowerHolderScript> holders = [];

    protected bool HasTent(string place) => !HolderOf(place).IsEmpty;

    protected Vector2 Beside(string place) => HolderOf(place).Transform.Position.ToVector2() + new Vector2(-40, -60);

    protected void Pitch(string place)
    {
        if (HolderOf(place) is { CanFortify: true } holder && Player.CanFortifyTowerHolder(TowerType.GAAR_BARRACKS))
            Player.BuildTower(TowerType.GAAR_BARRACKS, holder);
    }

    /// <summary>The site is switched off while there are barracks on it.</summary>
    private TowerHolderScript HolderOf(string place)
    {
        if (!holders.TryGetValue(place, out var holder)) holders[place] = holder = SceneObject.Find(place)!.Get<TowerHolderScript>()!;
        return holder;
    }
}

/// <summary>
/// Builds barracks at home, and then at each bridge. The hero collects energy, and fights beside the barracks when there is none left to
/// collect.
/// </summary>
[PlaysStage("Stage16", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage16Winner : Stage16Player
{
    private const float Weak = 0.4f, Healed = 0.85f;

    private static readonly string[] order = [Home, West, North, East];
    private static readonly string[] gifts = ["EnergyPickup3", "EnergyPickup1", "EnergyPickup4", "EnergyPickup2"];
    private static readonly string[] crystals = ["Checkpoint1", "Checkpoint3"];

    private bool isResting;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            if (order.FirstOrDefault(place => !HasTent(place)) is { } next) Pitch(next);
            else Recruit();
            CallHero(Camp);
            SendAll(NextPlace());
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private static bool IsOurs(string field) => SceneObject.Find(field)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    /// <summary>Adds a warrior to the first barracks with room.</summary>
    private void Recruit()
    {
        var tents = new List<TowerSpecialsController>();
        SceneObject.FindAll(tents);
        var roomy = tents.Find(tent => !tent.IsLocked(0) && !tent.IsDisabled(0) && tent.GetLevel(0) < tent.GetMaxLevels(0));
        if (roomy != null && Player.HasEnergy(roomy.GetPrice(0))) roomy.Upgrade(0);
    }

    private Vector2 NextPlace()
    {
        isResting = isResting ? Health < Healed : Health < Weak;
        if (isResting || !HasTent(Home)) return Camp;
        if (gifts.FirstOrDefault(static name => SceneObject.Find(name) != null) is { } gift) return PlaceOf(gift);
        if (crystals.FirstOrDefault(static name => !IsOurs(name)) is { } field) return PlaceOf(field) + new Vector2(0, -45);
        return Beside(order.Last(HasTent));
    }
}

/// <summary>Builds barracks at one bridge and then only watches.</summary>
[PlaysStage("Stage16", GameDifficulty.Normal)]
internal sealed class Stage16Onlooker : Stage16Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            if (!HasTent(North)) Pitch(North);
            CallHero(Camp);
            yield return Wait.Seconds(1);
        }
    }
}
