using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>The human player in a battle. It deploys squads, calls them home, and manages their command points.</summary>
[Setting("startCommandPoints?", Into = "currentCommandPoints")]
[Setting("totalCommandPoints?", Into = "totalCommandPoints")]
public partial class ArmyPlayerController : PlayerControllerBase
{
    /// <summary>The radius around a touch in which units are added to a multiple selection.</summary>
    public float multipleSelectionTouchAreaMultiplier = 1;

    /// <summary>Seconds until the first member of a new squad arrives, and between two members.</summary>
    public float spawnDelay;
    public float spawnDelayBetweenUnits = 0.2f;

    /// <summary>Restricts what the player can use. If none is set, the one on the same object is used.</summary>
    public CheckpointsPlayerEnabledActionsScript? actionsConfiguration;

    /// <summary>If none is set, the one on the same object is used.</summary>
    public SpecializationSquadsDataScript? squadsData;

    /// <summary>Multiplies the time until dead members are replaced.</summary>
    [NotAuthored, Setting("squadRespawnTimeFactor?")] public float squadRespawnTimeFactor = 1;

    /// <summary>The chance, in percent, that a different delay is used instead, and that delay in seconds.</summary>
    [NotAuthored, Setting("squadInstantRespawnChance?")] public float squadInstantRespawnChance;
    [NotAuthored, Setting("squadInstantRespawnDelay?")] public float squadInstantRespawnDelay;

    private readonly GlobalSellAction squadSellAction = new();
    private readonly Action<SquadBehaviour> onSquadDestroyed;

    public ArmyPlayerController() => onSquadDestroyed = HandleSquadDestroyed;

    /// <summary>Raised when one of the player's squads died or went home.</summary>
    public Event<SquadBehaviour> EventSquadDeath { get; } = new();

    /// <summary>Raised when one of the player's barracks was destroyed. Those of a base fall with it and don't count.</summary>
    public Event<HealthBehaviour> EventBarracksDeath { get; } = new();

    /// <summary>Granted in addition to the command points of the stage. Some stages remove them.</summary>
    [Setting("extraCommandPoints", 0)] public int extraCommandPoint { get; private set; }

    /// <summary>Allows everything that the stage had forbidden.</summary>
    public void EnableAllPlayerActions()
    {
        if (actionsConfiguration != null) actionsConfiguration.EnableAll();
    }

    /// <summary>Finds the template by the name of the squad's type: "ArmyMarine".</summary>
    public Template? GetSquadTemplate(string squadType) => squadsData == null ? null : squadsData.GetTemplateForSquadType(squadType);

    public override bool IsLocked(PlayerAction action) =>
        action is PlayerActionDeploySquad deploy && actionsConfiguration != null && GetSquadTemplate(deploy.SquadType) is { } template
            ? !actionsConfiguration.IsEnabled(template)
            : base.IsLocked(action);

    /// <summary>Command points aren't charged here; the squad takes them when it is ready.</summary>
    public override void PerformAction(PlayerAction action, PlayerActionParameters parameters)
    {
        if (action is PlayerActionDeploySquad deploy) Deploy(deploy, parameters);
        ConsumeEnergy(action.EnergyCost, spent: true);
    }

    /// <summary>Deploys a squad at a place and sends it to its destination. Its members can be of a different type than in its template.</summary>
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

    /// <summary>Deploys a squad that stays where it arrives. Null if the player has no such squad.</summary>
    public SquadBehaviour? SpawnSquad(SquadType squadType, Vector2 position) =>
        squadsData != null && squadsData.GetSquadTemplate(squadType) is { Exists: true } kind && GetSquadTemplate(kind.squadType) is { } template
            ? SpawnSquad(position, template, position, doTeleportAnim: false, unitTemplate: null, showFeedback: false)
            : null;

    /// <summary>Deploys a squad that stays where it arrives, without raising an event.</summary>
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

    public void StopSquad(SquadBehaviour squad) => squad.HoldPosition();

    /// <summary>Returns false if the squad can't leave now.</summary>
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
        ReadSettings(configuration);
        if (extraCommandPoint > 0) AddCommandPoints(extraCommandPoint);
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
        var squad = SpawnSquad(position, template, rallyPoint, doTeleportAnim: true, unitTemplate: null, showFeedback: true);
        if (squad != null) squad.Object.AddComponentIfNotExist<FirstMarchScript>().Begin();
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
