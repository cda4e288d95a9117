using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>
/// Shows a banner when the player has lost a base, barracks, a tower or a squad, and says how to get a new one. The player may not have seen it happen: a mark
/// at the edge of the screen points there, and a click on it shows the place. Squads that are lost during a film are announced after it.
/// If another squad or tower of the same kind is lost soon after, there is only the mark. The same goes for all kinds while a clock runs out.
/// </summary>
public sealed class LossNoticesScript : Component
{
    /// <summary>With the name of the squad or tower.</summary>
    [NameOf("text")] private const string NamedTitle = "NOTICE_SQUAD_LOST_TITLE";

    [NameOf("text")] private const string SquadText = "NOTICE_SQUAD_LOST", SquadTextWithBase = "NOTICE_SQUAD_LOST_BASE";
    [NameOf("text")] private const string SquadTextWithoutPoints = "NOTICE_SQUAD_LOST_WITHOUT_POINTS", SquadTextReplaced = "NOTICE_SQUAD_LOST_REPLACED";
    [NameOf("text")] private const string BaseTitle = "NOTICE_BASE_LOST_TITLE", BaseText = "NOTICE_BASE_LOST";
    [NameOf("text")] private const string BarracksTitle = "NOTICE_BARRACKS_LOST_TITLE", BarracksText = "NOTICE_BARRACKS_LOST";
    [NameOf("text")] private const string GroundText = "NOTICE_BASE_LOST_FOR_GOOD", AnySquad = "NOTICE_SQUAD_LOST_ANY";

    [NameOf("text")] private const string TowerText = "NOTICE_TOWER_LOST", TowerTextWithCrawler = "NOTICE_TOWER_LOST_TO_CRAWLER";
    [NameOf("text")] private const string Minigun = "TOOLTIP_TOWER_MINIGUN_TITLE";
    [NameOf("text")] private const string Laser = "TOOLTIP_TOWER_LASER_TITLE", Rocket = "TOOLTIP_TOWER_ROCKET_TITLE";

    private const float Seconds = 6, KnownFor = 60, LastOfClock = 120;

    [Carries(typeof(BaseWarningScript))] public Template markTemplate = null!;

    private static readonly List<UnitDeployerScript> bases = [];

    private readonly Dictionary<(string Name, string Text), double> told = []; // until when the player knows it
    private readonly List<string> squadsLostInFilm = []; // their names
    private Vector3 lastLossInFilm;
    private ArmyPlayerController? player;
    private Notification lastSquad, lastTower, lastBarracks, lastBase; // the loss of a squad must not hide that of a base
    private BaseWarningScript? mark; // created for the first loss, together with its target
    private SceneObject? place;
    private int markEnd;

    protected override void OnStart()
    {
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        if (player == null) return;
        player.EventSquadDeath.Add(OnSquadLost);
        player.EventSquadDeployed.Add(OnSquadSent);
        player.EventTowerDeath.Add(OnTowerLost);
        player.EventBarracksDeath.Add(OnBarracksLost);
        player.EventCheckpointStructureLost.Add(OnBaseLost);
    }

    protected override void OnDestroy()
    {
        if (player == null) return;
        player.EventSquadDeath.Remove(OnSquadLost);
        player.EventSquadDeployed.Remove(OnSquadSent);
        player.EventTowerDeath.Remove(OnTowerLost);
        player.EventBarracksDeath.Remove(OnBarracksLost);
        player.EventCheckpointStructureLost.Remove(OnBaseLost);
    }

    protected override void OnPhysicsStep()
    {
        if (squadsLostInFilm.Count == 0 || !BattleNotices.IsTime) return;
        TellOfSquad(string.Join(", ", squadsLostInFilm), lastLossInFilm);
        squadsLostInFilm.Clear();
    }

    /// <summary>Ignores the hero, because his portrait shows it, and squads that were sent home.</summary>
    private void OnSquadLost(SquadBehaviour squad)
    {
        if (!squad.IsLoss()) return;
        var kind = SquadKind.Find(squad.internalSquadType);
        var name = kind == null ? Localization.GetLocalizedString(AnySquad) : QuickMenuNewDeployMenuSpawnUnitScript.GetTitle(kind.Text);
        var where = squad.Transform.Position;
        if (!BattleNotices.IsTime)
        {
            if (!squadsLostInFilm.Contains(name)) squadsLostInFilm.Add(name);
            lastLossInFilm = where;
        }
        else TellOfSquad(name, where);
    }

    /// <summary>The player has done what the banner suggests.</summary>
    private void OnSquadSent(SquadBehaviour squad)
    {
        if (squad.squadFamily != SquadFamily.HERO) BattleNotices.Withdraw(lastSquad);
    }

    private void TellOfSquad(string name, Vector3 where)
    {
        var home = FindBase(where.ToVector2());
        var hasStock = player!.energy is { Exists: true } energy && energy.GetTotalEnergy() > 0;
        var canCall = player.totalCommandPoints > 0 && (home != null || hasStock);
        var canPay = hasStock || home != null && CanPayAnySquad(home); // without a refinery, energy doesn't come by itself
        var text = TriggerLogic.Current is TriggerLogicCampaign { ReplacesFallenSquads: true } ? SquadTextReplaced
            : !canCall ? SquadTextWithoutPoints : canPay && home != null ? SquadTextWithBase : SquadText;
        PointAt(where);
        if (IsKnown(name, text)) return;
        var from = where.ToVector2();
        Func<SceneObject?>? findPlace = canCall && canPay ? () => FindBase(from) : null;
        BattleNotices.Tell(NotificationType.SquadLost, NamedTitle, text, Seconds, ref lastSquad, name, findPlace: findPlace);
    }

    private bool CanPayAnySquad(SceneObject home) =>
        home.Get<PlayerActionsContainer>() is { } squads
        && squads.GetAllActions().Exists(squad => !player!.IsLocked(squad) && player.HasEnergy(squad.EnergyCost));

    /// <summary>If the player has just been told, he knows it. Otherwise he will from now on.</summary>
    private bool IsKnown(string name, string text)
    {
        if (told.GetValueOrDefault((name, text)) > Time.Now) return true;
        if (BattleNotices.IsClockEnding(LastOfClock) && told.Keys.Any(known => known.Text == text)) return true;
        told[(name, text)] = Time.Now + KnownFor;
        return false;
    }

    /// <summary>Ignores towers that fall together with their base, because that has a banner of its own.</summary>
    private void OnTowerLost(TowerScript tower)
    {
        if (tower.GetTowerHolder() is not { Exists: true } site || !BattleNotices.IsTime) return;
        var name = tower.towerType switch { TowerType.MINIGUN => Minigun, TowerType.LASER => Laser, TowerType.ROCKET => Rocket, _ => null };
        if (name == null) return;
        PointAt(tower.Transform.Position);
        var text = site.IsBlocked ? TowerTextWithCrawler : TowerText;
        if (IsKnown(name, text)) return;
        BattleNotices.Tell(NotificationType.BaseLost, NamedTitle, text, Seconds, ref lastTower, Localization.GetLocalizedString(name), site.Object);
    }

    private void OnBarracksLost(HealthBehaviour barracks)
    {
        if (!BattleNotices.IsTime) return;
        PointAt(barracks.Transform.Position);
        BattleNotices.Tell(NotificationType.BaseLost, BarracksTitle, BarracksText, Seconds, ref lastBarracks);
    }

    /// <summary>The handiest place that can send a new squad.</summary>
    private static SceneObject? FindBase(Vector2 from, UnitDeployerScript? except = null)
    {
        bases.Clear();
        SceneObject.FindAll(bases);
        bases.RemoveAll(site => !site.Enabled || site == except);
        var best = HandyPlace.Find(bases, from);
        return best == null ? null : best.Object;
    }

    private void OnBaseLost(EnergyStore lost)
    {
        var structure = lost as CheckpointStructureScript;
        var ground = structure == null ? null : structure.GetVozovaduSource();
        // The banner of a lost squad says that a base can send a new one.
        if (structure != null && FindBase(default, structure.FindStructure<UnitDeployerScript>()) == null) BattleNotices.Withdraw(lastSquad);
        if (ground != null && TriggerLogic.Current is TriggerLogicCampaign campaign && ground == campaign.home) return; // the battle is lost with it
        var text = ground == null || ground.Enabled ? BaseText : GroundText;
        BattleNotices.Tell(NotificationType.BaseLost, BaseTitle, text, Seconds, ref lastBase, place: ground == null ? null : ground.Object);
        if (BattleNotices.IsTime) PointAt(lost.Transform.Position);
    }

    private void PointAt(Vector3 where)
    {
        if (mark == null || place == null) (mark, place) = (markTemplate.Instantiate().Get<BaseWarningScript>()!, new SceneObject("Place of the loss"));
        place.Transform.Place(where);
        mark.SetReferenceTransform(place.Transform);
        Work.Cancel(markEnd);
        markEnd = Work.Call(this, Seconds, () => mark.SetReferenceTransform(null));
    }
}
