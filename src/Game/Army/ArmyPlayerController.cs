using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>The human player of a battle: deploys squads and calls them home, and keeps their command points.</summary>
public partial class ArmyPlayerController : PlayerControllerBase
{
    /// <summary>How far around a touch units are taken into a selection of several.</summary>
    public float multipleSelectionTouchAreaMultiplier = 1;

    /// <summary>Seconds until the first member of a new squad comes, and from one to the next.</summary>
    public float spawnDelay;
    public float spawnDelayBetweenUnits = 0.2f;

    /// <summary>What the stage allows; on the same object, if it isn't set.</summary>
    public CheckpointsPlayerEnabledActionsScript? actionsConfiguration;

    /// <summary>On the same object, if it isn't set.</summary>
    public SpecializationSquadsDataScript? squadsData;

    /// <summary>Multiplies the time until the fallen are replaced.</summary>
    [NotAuthored] public float squadRespawnTimeFactor = 1;

    /// <summary>In so many of a hundred cases it is this time instead, in seconds.</summary>
    [NotAuthored] public float squadInstantRespawnChance, squadInstantRespawnDelay;

    private readonly GlobalSellAction squadSellAction = new();
    private readonly Action<SquadBehaviour> onSquadDestroyed;

    public ArmyPlayerController() => onSquadDestroyed = HandleSquadDestroyed;

    /// <summary>A squad of the player fell or went home.</summary>
    public Event<SquadBehaviour> EventSquadDeath { get; } = new();

    /// <summary>Granted beyond those of the stage, some of which take them away again.</summary>
    public int extraCommandPoint { get; private set; }

    /// <summary>Whatever the stage had forbidden.</summary>
    public void EnableAllPlayerActions()
    {
        if (actionsConfiguration != null) actionsConfiguration.EnableAll();
    }

    /// <summary>By the name of its kind: "ArmyMarine".</summary>
    public Template? GetSquadTemplate(string squadType) => squadsData == null ? null : squadsData.GetTemplateForSquadType(squadType);

    public override bool IsLocked(PlayerAction action) =>
        action is PlayerActionDeploySquad deploy && actionsConfiguration != null && GetSquadTemplate(deploy.SquadType) is { } template
            ? !actionsConfiguration.IsEnabled(template)
            : base.IsLocked(action);

    /// <summary>The squad takes its command points itself, once it is ready.</summary>
    public override void PerformAction(PlayerAction action, PlayerActionParameters parameters)
    {
        if (action is PlayerActionDeploySquad deploy) Deploy(deploy, parameters);
        ConsumeEnergy(action.EnergyCost, spent: true);
    }

    /// <summary>Brings a squad to a place and sends it on. Its members may be of another kind than its template says.</summary>
    public SquadBehaviour? SpawnSquad(Vector2 position, Template squadTemplate,
        Vector2 rallyPoint, bool doTeleportAnim, Template? unitTemplate, bool showFeedback)
    {
        var squad = TakeSquad(position, squadTemplate);
        if (squad == null) return null;
        if (doTeleportAnim) squad.PlayDeploySound();
        if (unitTemplate != null) squad.unit = unitTemplate;
        squad.SpawnUnits();
        if (doTeleportAnim) squad.TeleportSquadIn(spawnDelay, spawnDelayBetweenUnits, withEffect: true);
        squad.ChangeSquadPosition(rallyPoint, showFeedback);
        OnSquadDeployed(squad);
        squad.Init();
        return squad;
    }

    /// <summary>One that stays where it comes. Null if the player has no such squad.</summary>
    public SquadBehaviour? SpawnSquad(SquadType squadType, Vector2 position) =>
        squadsData != null && squadsData.GetSquadTemplate(squadType) is { Exists: true } kind && GetSquadTemplate(kind.squadType) is { } template
            ? SpawnSquad(position, template, position, doTeleportAnim: false, unitTemplate: null, showFeedback: false)
            : null;

    /// <summary>Brings a squad that stays where it comes, and tells nobody.</summary>
    public SceneObject? SpawnSquadOnlyWithPosition(Vector2 position, Template squadTemplate, bool consumeCommandPoints)
    {
        var squad = TakeSquad(position, squadTemplate);
        if (squad == null) return null;
        squad.SpawnUnits();
        squad.TeleportSquadIn(spawnDelay, spawnDelayBetweenUnits, withEffect: true);
        squad.disableCommandPoints = !consumeCommandPoints;
        squad.Init();
        return squad.Object;
    }

    public bool CanSpawnSquad(SquadBehaviour? squad, float cost) => squad != null && HasEnergy(cost) && currentCommandPoints >= GetCommandPoints(squad);

    public void StopSquad(SquadBehaviour squad) => squad.StopSquad();

    /// <summary>False if it can't go now.</summary>
    public bool RecallSquad(SquadBehaviour squad)
    {
        if (!squad.CanRecall()) return false;
        squadSellAction.RecoverEnergy(this, squad);
        if (squad.Get<SquadRecallActionScript>() is { } recall) recall.Recall();
        else squad.Recall();
        OnSquadRecalled(squad);
        return true;
    }

    public override void SquadDeployed(SquadBehaviour squad)
    {
        if (!squad.isSwapping && !squad.disableCommandPoints) ConsumeSlots(GetCommandPoints(squad));
        squad.disableCommandPoints = false;
        squad.EventSquadDestroyed.Add(onSquadDestroyed);
    }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        currentCommandPoints = configuration.GetInt("startCommandPoints", currentCommandPoints);
        totalCommandPoints = configuration.GetInt("totalCommandPoints", totalCommandPoints);
        extraCommandPoint = configuration.GetInt("extraCommandPoints", 0);
        if (extraCommandPoint > 0) AddCommandPoints(extraCommandPoint);
        squadRespawnTimeFactor = configuration.GetFloat("squadRespawnTimeFactor", squadRespawnTimeFactor);
        squadInstantRespawnChance = configuration.GetFloat("squadInstantRespawnChance", squadInstantRespawnChance);
        squadInstantRespawnDelay = configuration.GetFloat("squadInstantRespawnDelay", squadInstantRespawnDelay);
        energySwapCost = configuration.GetFloat("swapCost");
        squadSellAction.Configure(configuration.GetConfiguration("sell_squad_general_action"));
        ConfigureTowers(configuration);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (squadsData == null) squadsData = Get<SpecializationSquadsDataScript>();
    }

    protected override void OnEnable()
    {
        if (actionsConfiguration == null) actionsConfiguration = Get<CheckpointsPlayerEnabledActionsScript>();
    }

    private static int GetCommandPoints(SquadBehaviour squad) => squad.Get<CommandPointsScript>() is { } price ? price.commandPoints : 0;

    private static SquadBehaviour? TakeSquad(Vector2 position, Template squadTemplate)
    {
        var o = PoolManager.Spawn(squadTemplate);
        if (o == null) return null;
        o.Transform.Place(new Vector3(position.RoundCoordinates(), 0));
        var squad = o.Get<SquadBehaviour>()!;
        squad.ResetTauntSound();
        return squad;
    }

    private void Deploy(PlayerActionDeploySquad action, PlayerActionParameters parameters)
    {
        Template template;
        Vector2 position, rallyPoint;
        try
        {
            template = GetSquadTemplate(action.SquadType) ?? throw new KeyNotFoundException("no squad template is of this kind");
            position = parameters.GetParameter<Vector2>(PlayerActionParameters.SpawnPosition);
            rallyPoint = parameters.GetParameter<Vector2>(PlayerActionParameters.RallyPosition);
        }
        catch (KeyNotFoundException e)
        {
            throw new InvalidOperationException($"Can't {action}: {e.Message}", e);
        }
        SpawnSquad(position, template, rallyPoint, doTeleportAnim: true, unitTemplate: null, showFeedback: true);
    }

    private void HandleSquadDestroyed(SquadBehaviour squad)
    {
        if (!squad.isSwapping && !squad.disableCommandPoints)
        {
            RestoreSlots(GetCommandPoints(squad));
            EventSquadDeath.Raise(squad);
        }
        squad.disableCommandPoints = false;
        squad.EventSquadDestroyed.Remove(onSquadDestroyed);
    }
}
