using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>When the player can't store any more energy, suggests what to buy. If there is nothing, or if it has said so twice, it stays silent.</summary>
public sealed class FullEnergyNoticeScript : Component
{
    [NameOf("text")] private const string Title = "NOTICE_ENERGY_FULL_TITLE";
    [NameOf("text")] private const string Squad = "NOTICE_ENERGY_FULL_SQUAD", Tower = "NOTICE_ENERGY_FULL_TOWER";
    [NameOf("text")] private const string Improvement = "NOTICE_ENERGY_FULL_IMPROVEMENT", Refinery = "NOTICE_ENERGY_FULL_REFINERY";

    private const float Seconds = 6;

    private static readonly TowerType[] towerTypes = Enum.GetValues<TowerType>();

    /// <summary>Waits for some time, because the player may be saving up for something.</summary>
    private readonly Accumulator full = new() { total = 15 };

    private readonly Accumulator sinceLast = new() { total = 120 };
    private readonly List<UnitDeployerScript> bases = [];
    private readonly List<TowerHolderScript> places = [];
    private readonly List<TowerScript> towers = [];
    private readonly List<CheckpointArmyStructureShieldControllerScript> shields = [];
    private ArmyPlayerController? player;
    private readonly Accumulator checkAgain = new() { total = 0.5f };
    private Notification last;
    private string? advice;
    private int timesLeft = 2; // after that, the player knows it

    protected override void OnStart()
    {
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        sinceLast.Fill();
    }

    protected override void OnPhysicsStep()
    {
        sinceLast.Increase(Time.Delta);
        WithdrawWhatIsOld();
        var energy = player == null ? null : player.energy;
        if (energy == null) return;
        if (energy.GetCurrentEnergy() < energy.GetTotalEnergy() || energy.GetTotalEnergy() <= 0 || IsHidden) full.Deplete();
        full.Increase(Time.Delta);
        if (timesLeft == 0 || !full.IsFull() || !sinceLast.IsFull() || !checkAgain.IsFull() || !BattleNotices.IsTimeForAdvice) return;
        checkAgain.Deplete();
        advice = FindAdvice().Text;
        if (advice == null) return;
        sinceLast.Deplete();
        timesLeft--;
        BattleNotices.Tell(NotificationType.Energy, Title, advice, Seconds, ref last, findPlace: () => FindAdvice().Place);
    }

    /// <summary>If the energy isn't shown, the notice would only be confusing.</summary>
    private static bool IsHidden => UniqueGameObjects.GetResourcesView() is { } view && !view.IsEnergyShown;

    /// <summary>Removes an outdated notice, which may have been waiting behind others.</summary>
    private void WithdrawWhatIsOld()
    {
        checkAgain.Increase(Time.Delta);
        if (advice == null || full.IsFull() && !checkAgain.IsFull()) return;
        checkAgain.Deplete();
        if (full.IsFull() && BattleNotices.IsTimeForAdvice && FindAdvice().Text == advice) return;
        advice = null;
        BattleNotices.Withdraw(last);
    }

    /// <summary>Also returns where the player can follow it.</summary>
    private (string? Text, SceneObject? Place) FindAdvice()
    {
        SceneObject.FindAll(bases);
        SceneObject.FindAll(places);
        SceneObject.FindAll(towers);
        SceneObject.FindAll(shields);
        bases.RemoveAll(static site => !site.IsDeployReady());
        places.RemoveAll(static place => !CanBuild(place));
        towers.RemoveAll(static tower => !CanImprove(tower.Get<SpecialsContainer>()));
        shields.RemoveAll(static shield => !CanImprove(shield));
        var advice = HandyPlace.Find(bases) is { } site ? (Squad, site.Object)
            : HandyPlace.Find(places) is { } free ? (Tower, free.Object)
            : HandyPlace.Find(towers) is { } tower ? (Improvement, tower.Object)
            : HandyPlace.Find(shields) is { } shield ? (Refinery, shield.Object)
            : ((string?)null, (SceneObject?)null);
        bases.Clear();
        places.Clear();
        towers.Clear();
        shields.Clear();
        return advice;
    }

    /// <summary>Enemy bases have tower sites too, but they don't count.</summary>
    private static bool CanBuild(TowerHolderScript place) => place is not EnemyTowerHolderScript && place.CanFortify
        && Array.Exists(towerTypes, type => !place.IsLocked(type) && !place.IsDisabled(type));

    private static bool CanImprove(SpecialsContainer? specials) =>
        Exists(specials) && (!specials.IsLocked(0) && !specials.IsDisabled(0) || !specials.IsLocked(1) && !specials.IsDisabled(1));

    private static bool CanImprove(CheckpointArmyStructureShieldControllerScript shield) => !shield.IsLocked() && shield.CanBeUpgraded();
}
