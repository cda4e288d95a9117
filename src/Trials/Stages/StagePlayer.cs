using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Plays a stage automatically, to prove how it can end. It only does what a person could do, at the same price, and reacts to what it
/// sees, never to a fixed time.
/// </summary>
internal abstract class StagePlayer : Component
{
    /// <summary>How long a player watches, in seconds.</summary>
    public const int WatchingTime = 20;

    private const float Inattention = 4, BetweenPowers = 10; // seconds

    private static readonly TowerType[] towers = [TowerType.MINIGUN, TowerType.ROCKET, TowerType.LASER];

    private readonly PlayerActionParametersImpl parameters = new();
    private EnemyClicks? clicks; // null if he doesn't
    private double nextPower;

    /// <summary>True if this way of playing has to win the stage. Otherwise it has to lose.</summary>
    public abstract bool Wins { get; }

    /// <summary>False if the stage has to come to an end.</summary>
    public virtual bool MayGoOn => false;

    /// <summary>Whether the stage can end like that for this player. Null means that it hasn't ended.</summary>
    public virtual bool IsExpected(bool? won) => won == null ? MayGoOn : won == Wins;

    /// <summary>
    /// Does the same as always, but notices everything some seconds late, uses no powers of the hero and buys no specials for towers. Has to be
    /// set before the first frame.
    /// </summary>
    public bool IsCareless { get; set; }

    /// <summary>Also chooses the enemies himself, by <see cref="EnemyClicks"/>. Has to be set before the first frame.</summary>
    public bool ClicksEnemies { get; set; }

    /// <summary>From that second of the battle on, the player gives no orders for <see cref="WatchingTime"/>. Has to be set before the first frame.</summary>
    public float WatchesFrom { get; set; } = float.PositiveInfinity;

    /// <summary>Observations that aren't events of the story.</summary>
    public List<string> Notes { get; } = [];

    protected World World { get; private set; } = null!;
    protected ArmyPlayerController Player { get; private set; } = null!;

    /// <summary>The player's squads.</summary>
    protected virtual List<SquadBehaviour> Squads => World.GetSquads();

    /// <summary>The health of all soldiers together, from 0 to 1. Dead soldiers count too.</summary>
    protected virtual float Health => HealthOf(Squads);

    protected int Goal => ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetCurrentObjectiveIndex();

    private bool IsWatching => TriggerLogic.Current is { } stage && stage.PlayedTime >= WatchesFrom && stage.PlayedTime < WatchesFrom + WatchingTime;

    protected abstract IEnumerator<Wait> Play();

    protected override void OnStart()
    {
        World = UniqueGameObjects.GetWorld()!;
        Player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        Do(Play());
        if (Wins && !IsCareless) Do(SpendSurplus());
        if (ClicksEnemies) Do(ClickEnemies(clicks = new EnemyClicks(Player, FindEnemies)));
    }

    /// <summary>Starts something that takes time. To be yielded by whoever waits for its end.</summary>
    protected Wait Do(IEnumerator<Wait> steps) => Wait.For(Work.Start(this, DoUnlessWatching(IsCareless ? DoLate(steps) : steps)));

    private static IEnumerator<Wait> DoLate(IEnumerator<Wait> steps)
    {
        using (steps)
            while (steps.MoveNext())
            {
                yield return steps.Current;
                yield return Wait.Seconds(Inattention);
            }
    }

    private IEnumerator<Wait> DoUnlessWatching(IEnumerator<Wait> steps)
    {
        using (steps)
            while (true)
            {
                while (IsWatching) yield return Wait.Frame;
                if (!steps.MoveNext()) yield break;
                yield return steps.Current;
            }
    }

    protected static float HealthOf(IEnumerable<SquadBehaviour> squads) => squads.SelectMany(static squad => squad.squadSlots)
        .Select(static slot => slot.unit == null ? 0 : slot.unit.Get<HealthBehaviour>()!.GetFactor()).DefaultIfEmpty().Average();

    protected static Vector2 PlaceOf(string name)
    {
        var found = SceneObject.Find(name);
        return found != null ? found.Transform.Position.ToVector2() : throw new InvalidOperationException($"There is no \"{name}\"");
    }

    /// <summary>False if the player can't pay, or if the stage doesn't allow it.</summary>
    protected bool Deploy(string squadType, Vector2 place)
    {
        var action = Player.Get<PlayerActionsContainer>()!.GetAllActions().OfType<PlayerActionDeploySquad>().First(deploy => deploy.SquadType == squadType);
        if (Player.IsLocked(action) || Player.CanPerformAction(action) != PlayerActionPerformResult.OK) return false;
        parameters.SetParameter(PlayerActionParameters.SpawnPosition, place);
        parameters.SetParameter(PlayerActionParameters.RallyPosition, place);
        Player.PerformAction(action, parameters);
        return true;
    }

    /// <summary>Builds it on a site at that control point. False if the player can't pay, or if no site is free.</summary>
    protected bool BuildTower(string checkpoint, TowerType type)
    {
        var refinery = SceneObject.Find(checkpoint)!.Get<CheckpointScript>()!.GetStructure();
        if (refinery == null || refinery.Get<TargetableBehaviour>()!.playerName != Players.PLAYER_0) return false;
        var site = refinery.Get<CheckpointStructureScript>()!.GetTowerHolders().Find(static site => site.CanFortify && site.IsActiveAndEnabled);
        return site != null && BuildTower(site, type);
    }

    protected bool BuildTower(TowerHolderScript site, TowerType type) => Player.CanFortifyTowerHolder(type) && Player.BuildTower(type, site) != null;

    /// <summary>Buys or improves the shield of the player's refinery there, if there is one and the player can pay.</summary>
    protected static void ImproveShield(string checkpoint)
    {
        var refinery = SceneObject.Find(checkpoint)!.Get<CheckpointScript>()!.GetStructure();
        if (refinery == null || refinery.Get<CheckpointArmyStructureShieldControllerScript>() is not { } shield) return;
        if (shield.CanBeUpgraded()) shield.Upgrade();
    }

    /// <summary>Buys one special after the other, as long as there is energy.</summary>
    protected void ImproveGuns()
    {
        if (IsCareless) return;
        var guns = new List<TowerSpecialsController>();
        SceneObject.FindAll(guns);
        foreach (var gun in guns)
        {
            var special = 0;
            while (special < gun.Count - 1 && gun.IsActive(special)) special++;
            var mayGrow = !gun.IsLocked(special) && !gun.IsDisabled(special) && gun.GetLevel(special) < gun.GetMaxLevels(special);
            if (mayGrow && Player.HasEnergy(gun.GetPrice(special))) gun.Upgrade(special);
        }
    }

    /// <summary>Nobody leaves energy unused that doesn't fit into the store any more.</summary>
    private IEnumerator<Wait> SpendSurplus()
    {
        while (true)
        {
            yield return Wait.Seconds(2);
            if (Player.Get<PlayerEnergyScript>() is not { } energy || !energy.IsFull()) continue;
            ImproveGuns();
            if (FindSite() is not { Exists: true } site) continue;
            foreach (var type in towers)
                if (!Player.IsTowerLocked(type) && Player.CanFortifyTowerHolder(type) && Player.BuildTower(type, site) != null) break;
        }
    }

    private IEnumerator<Wait> ClickEnemies(EnemyClicks clicks)
    {
        while (true)
        {
            yield return Wait.Seconds(EnemyClicks.Interval);
            if (UniqueGameObjects.GetInputBlocker() is not { } blocker || !blocker.IsBlocked()) clicks.Click(Squads); // nobody can during a film
        }
    }

    /// <summary>Null if the player's bases have no free one.</summary>
    private BuildingSite? FindSite() => World.GetPlayerUnits(Players.PLAYER_0).Select(static building => building.Get<CheckpointStructureScript>())
        .Where(static refinery => refinery != null).SelectMany(static refinery => refinery!.GetTowerHolders())
        .FirstOrDefault(static site => site.CanFortify && site.IsActiveAndEnabled);

    /// <summary>Has the same effect as clicking the enemy: all units shoot at it first.</summary>
    protected void Mark(Component enemy)
    {
        var parts = enemy.Get<MultipleTargetsProvider>()!.GetMultipleTargets();
        if (!parts.Exists(Player.IsManualTarget)) Player.ToggleManualTargets(parts);
    }

    /// <summary>Has the same effect as a right click on the enemy while only this squad is selected.</summary>
    internal static void Attack(SquadBehaviour squad, TargetableBehaviour enemy)
    {
        if (!squad.AttackFromHere(enemy)) squad.ChangeSquadPosition(enemy.GetPosition(), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy);
    }

    /// <summary>A dead hero has to be called, because he doesn't come back by himself.</summary>
    protected static void CallHero(Vector2 place)
    {
        var portrait = UniqueGameObjects.GetMainHeroPortrait()!;
        if (portrait.IsDeployEnabled() && !UniqueGameObjects.GetInputBlocker()!.IsBlocked()) portrait.ValidatePositionAndDeployHero(place);
    }

    /// <summary>False if it isn't ready.</summary>
    protected static bool ThrowGun(Vector2 place)
    {
        var gun = UniqueGameObjects.GetPowersUI()!.GetDropgunPower();
        if (!gun.CanBeSelected() || !gun.GetPower()!.IsReady()) return false;
        if (!gun.IsSelected) gun.OnButtonPressed();
        gun.InvokePower(place);
        return true;
    }

    /// <summary>Uses all powers that are ready.</summary>
    protected void UseHeroPowers()
    {
        UseHeroPower(0);
        UseHeroPower(1);
    }

    /// <summary>False if it isn't ready.</summary>
    private bool UseHeroPower(int index)
    {
        if (IsCareless || UniqueGameObjects.GetMainHeroPortrait()!.GetPower(index) is not { Exists: true } power || !power.CanInvoke()) return false;
        power.OnButtonPressed();
        return true;
    }

    /// <summary>Uses one power after the other: the gun on a crowd that a squad has to fight, the hero's own on one around him.</summary>
    protected void UsePowersOnCrowds(int crowd = 2)
    {
        const float reach = 200, atHand = 150;
        if (Time.Now < nextPower) return;
        nextPower = Time.Now + BetweenPowers;
        foreach (var squad in Squads)
        {
            var enemies = FindEnemies(squad.Transform.Position.ToVector2(), reach);
            if (enemies.Count >= crowd && ThrowGun(enemies[0].GetPosition())) return;
        }
        if (Player.GetMainHeroSquad() is { Exists: true } hero && FindEnemies(hero.Transform.Position.ToVector2(), atHand).Count >= crowd
            && (UseHeroPower(0) || UseHeroPower(1))) return;
        nextPower = 0;
    }

    /// <summary>Where the squad was sent. Enemies on whom the player has clicked meanwhile don't change that.</summary>
    protected Vector2 PostOf(SquadBehaviour squad) => clicks?.FindPost(squad) ?? squad.rallyPoint;

    /// <summary>Sends all squads that aren't there or on their way yet.</summary>
    protected void SendAll(Vector2 place)
    {
        foreach (var squad in Squads)
            if (!squad.IsTeleporting && PostOf(squad) != place) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>Also sends squads that were stopped on their way and are farther from the place than that.</summary>
    protected void SendAll(Vector2 place, float near)
    {
        foreach (var squad in Squads)
            if (!squad.IsTeleporting && HasToGo(squad, place, near)) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>Whether the squad was sent elsewhere, or stopped on its way and is farther from the place than that.</summary>
    protected bool HasToGo(SquadBehaviour squad, Vector2 place, float near) => PostOf(squad) != place || IsHeldUp(squad, place, near);

    /// <summary>Whether the squad stands farther from the place than that, for no good reason.</summary>
    protected bool IsHeldUp(SquadBehaviour squad, Vector2 place, float near) =>
        !squad.IsMoving() && clicks?.IsFighting(squad) != true && Vector2.Distance(squad.Transform.Position.ToVector2(), place) > near;

    /// <summary>
    /// Sends all squads there. Each stops when an enemy is in reach, because squads only shoot while they stand, or when it is so far ahead of
    /// the last one.
    /// </summary>
    protected void AttackMove(Vector2 place, float near = 60, float ahead = float.MaxValue)
    {
        var last = Squads.Where(static squad => !squad.IsTeleporting)
            .Select(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place)).DefaultIfEmpty().Max();
        foreach (var squad in Squads)
        {
            if (squad.IsTeleporting) continue;
            var (here, range) = (squad.Transform.Position.ToVector2(), squad.GetEffectiveRange());
            var left = Vector2.Distance(here, place);
            if (left < last - ahead && left > ahead
                || FindEnemies(here, range).Exists(enemy => squad.CanReach(enemy) && Utils.IsInRange(here, enemy.GetPosition(), range)))
            {
                if (squad.IsMoving()) squad.StopSquad();
            }
            else if (HasToGo(squad, place, near)) squad.ChangeSquadPosition(place, showFeedback: false);
        }
    }

    /// <summary>Nobody runs far ahead of the others.</summary>
    protected void March(Vector2 place) => AttackMove(place, ahead: 170);

    /// <summary>The enemies that the player can see there. Buildings don't count.</summary>
    protected List<TargetableBehaviour> FindEnemies(Vector2 place, float range) => World.GetPlayerUnits(Players.PLAYER_1).FindAll(enemy =>
        enemy.targetType == TargetType.Unit && enemy.IsAlive() && enemy.IsTargetable() && VisiblityLayers.IsVisible(enemy.Object)
            && Vector2.Distance(enemy.GetPosition(), place) < range);

    /// <summary>The place of an enemy near one of the squads; null if there is none.</summary>
    protected Vector2? FindThreat(float range)
    {
        foreach (var squad in Squads)
            if (FindEnemies(squad.Transform.Position.ToVector2(), range) is [var enemy, ..]) return enemy.GetPosition();
        return null;
    }

    /// <summary>
    /// Some enemies keep away and send others, so they can only be beaten by going to them. Null if none is in sight, or if it is close
    /// enough.
    /// </summary>
    protected Vector2? FindWayTo(Vector2 here, string sender)
    {
        const float seen = 420, near = 130, nearer = 110;
        var found = FindEnemies(here, seen).Find(enemy => enemy.Object.Name == sender);
        if (found == null || Vector2.Distance(here, found.GetPosition()) <= near) return null;
        return found.GetPosition() + Vector2.Normalize(here - found.GetPosition()) * nearer;
    }

    protected bool AreAllNear(Vector2 place, float distance) =>
        Squads.Count > 0 && Squads.TrueForAll(squad => !squad.IsTeleporting && Vector2.Distance(squad.Transform.Position.ToVector2(), place) < distance);
}
