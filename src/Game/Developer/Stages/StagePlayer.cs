using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Plays a stage by itself, to prove how it can end. It does what a person could do, at the same price, and waits for what it sees,
/// never for a clock.
/// </summary>
internal abstract class StagePlayer : Component
{
    private readonly PlayerActionParametersImpl parameters = new();

    /// <summary>What its way of playing must lead to.</summary>
    public abstract bool Wins { get; }

    /// <summary>The others must come to an end.</summary>
    public virtual bool MayGoOn => false;

    /// <summary>What it saw that the story doesn't tell.</summary>
    public List<string> Notes { get; } = [];

    protected World World { get; private set; } = null!; // both from the start on
    protected ArmyPlayerController Player { get; private set; } = null!;

    /// <summary>Those whom the player leads.</summary>
    protected virtual List<SquadBehaviour> Squads => World.GetSquads();

    /// <summary>Of all his soldiers together, from 0 to 1. The fallen count.</summary>
    protected virtual float Health => HealthOf(Squads);

    protected int Goal => ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetCurrentObjectiveIndex();

    protected abstract IEnumerator<Wait> Play();

    protected override void OnStart()
    {
        World = UniqueGameObjects.GetWorld()!;
        Player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        Work.Start(this, Play());
    }

    protected static float HealthOf(IEnumerable<SquadBehaviour> squads) => squads.SelectMany(static squad => squad.squadSlots)
        .Select(static slot => slot.unit == null ? 0 : slot.unit.Get<HealthBehaviour>()!.GetFactor()).DefaultIfEmpty().Average();

    protected static Vector2 PlaceOf(string name)
    {
        var found = SceneObject.Find(name);
        return found != null ? found.Transform.Position.ToVector2() : throw new InvalidOperationException($"There is no \"{name}\"");
    }

    /// <summary>False if the player can't pay, or the stage doesn't allow it.</summary>
    protected bool Deploy(string squadType, Vector2 place)
    {
        var action = Player.Get<PlayerActionsContainer>()!.GetAllActions().OfType<PlayerActionDeploySquad>().First(deploy => deploy.SquadType == squadType);
        if (Player.IsLocked(action) || Player.CanPerformAction(action) != PlayerActionPerformResult.OK) return false;
        parameters.SetParameter(PlayerActionParameters.SpawnPosition, place);
        parameters.SetParameter(PlayerActionParameters.RallyPosition, place);
        Player.PerformAction(action, parameters);
        return true;
    }

    /// <summary>On a site of that control point. False if the player can't pay, or every site has one.</summary>
    protected bool BuildTower(string checkpoint, TowerType type)
    {
        var refinery = SceneObject.Find(checkpoint)!.Get<CheckpointScript>()!.GetStructure();
        if (refinery == null || refinery.Get<TargetableBehaviour>()!.playerName != Players.PLAYER_0) return false;
        var site = refinery.Get<CheckpointStructureScript>()!.GetTowerHolders().Find(static site => site.CanFortify && site.IsActiveAndEnabled);
        return site != null && Player.CanFortifyTowerHolder(type) && Player.BuildTower(type, site) != null;
    }

    /// <summary>As far as the energy goes, one special after the other.</summary>
    protected void ImproveGuns()
    {
        var guns = new List<TowerSpecialsController>();
        SceneObject.FindAll(guns);
        foreach (var gun in guns)
        {
            var special = gun.IsActive(0) ? 1 : 0;
            var mayGrow = !gun.IsLocked(special) && !gun.IsDisabled(special) && gun.GetLevel(special) < gun.GetMaxLevels(special);
            if (mayGrow && Player.HasEnergy(gun.GetPrice(special))) gun.Upgrade(special);
        }
    }

    /// <summary>As a click on him does: all shoot at him rather than at those around him.</summary>
    protected void Mark(Component enemy)
    {
        var parts = enemy.Get<MultipleTargetsProvider>()!.GetMultipleTargets();
        if (!parts.Exists(Player.IsManualTarget)) Player.ToggleManualTargets(parts);
    }

    /// <summary>The hero doesn't come by himself once he has fallen.</summary>
    protected static void CallHero(Vector2 place)
    {
        var portrait = UniqueGameObjects.GetMainHeroPortrait()!;
        if (portrait.IsDeployEnabled() && !UniqueGameObjects.GetInputBlocker()!.IsBlocked()) portrait.ValidatePositionAndDeployHero(place);
    }

    /// <summary>False while it isn't ready.</summary>
    protected static bool ThrowGun(Vector2 place)
    {
        var gun = UniqueGameObjects.GetPowersUI()!.GetDropgunPower();
        if (!gun.CanBeSelected() || !gun.GetPower()!.IsReady()) return false;
        if (!gun.IsSelected) gun.OnButtonPressed();
        gun.InvokePower(place);
        return true;
    }

    /// <summary>Whichever are ready.</summary>
    protected static void UseHeroPowers()
    {
        for (var i = 0; i < 2; i++)
            if (UniqueGameObjects.GetMainHeroPortrait()!.GetPower(i) is { Exists: true } power && power.CanInvoke()) power.OnButtonPressed();
    }

    /// <summary>Everybody who isn't there or on his way yet.</summary>
    protected void SendAll(Vector2 place)
    {
        foreach (var squad in Squads)
            if (!squad.IsTeleporting && squad.rallyPoint != place) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>Also who was held up on his way and stands further than that from there.</summary>
    protected void SendAll(Vector2 place, float near)
    {
        SendAll(place);
        foreach (var squad in Squads)
            if (!squad.IsTeleporting && !squad.IsMoving() && Vector2.Distance(squad.Transform.Position.ToVector2(), place) > near)
                squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>Those whom he can see there. Buildings don't count.</summary>
    protected List<TargetableBehaviour> FindEnemies(Vector2 place, float range) => World.GetPlayerUnits(Players.PLAYER_1).FindAll(enemy =>
        enemy.targetType == TargetType.Unit && enemy.IsAlive() && enemy.IsTargetable() && VisiblityLayers.IsVisible(enemy.Object)
            && Vector2.Distance(enemy.GetPosition(), place) < range);

    /// <summary>Some keep away and send others. They are beaten only by who goes to them: null when none is in sight, or near enough.</summary>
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
