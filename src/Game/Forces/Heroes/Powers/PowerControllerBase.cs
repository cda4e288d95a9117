using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>A power as described in its settings. Its key is that of its settings entry. It is ready from the beginning.</summary>
public partial class PowerControllerBase : PowerController, PowerLogicObserver
{
    private readonly string powerKey;
    private readonly Template powerTemplate;
    [Setting("convertToGuiPosition", false)] private bool convertToGuiPosition;
    [Setting("maxInstancesInGame", 0)] private int maxInstancesInGame; // 0 or less for no limit
    private int currentInstancesInGame; // only counted if there is a limit
    private float duration;
    private PlayerControllerBase? player;

    public PowerControllerBase(InappConfigurationData data)
        : this(data.inappConfigurationKey, data.powerTemplate, GameSettings.currentGameSettings.GetConfiguration(data.inappConfigurationKey)) { }

    public PowerControllerBase(string powerKey, Template powerTemplate, Configuration configuration)
    {
        (this.powerKey, this.powerTemplate) = (powerKey, powerTemplate);
        Configure(configuration);
    }

    [Setting("cooldown.cooldown")] public Accumulator Cooldown { get; } = new();

    /// <summary>Only counted if there is a limit.</summary>
    public int InstancesInGame => currentInstancesInGame;

    [Setting("canBeCastOnFog", false)] public bool CanBeCastOnFog { get; private set; }
    [Setting("canBeCastOnNonWalkableTerrain", false)] public bool CanBeCastOnNonWalkableTerrain { get; private set; }
    [Setting("canBeCastOnBlockedRegions", true)] public bool CanBeCastOnBlockedRegions { get; private set; }
    [Setting("unselectOnInvoke", true)] public bool UnselectOnInvoke { get; private set; }

    public bool IsAtLimit => ShouldConsiderMaxInstances && currentInstancesInGame >= maxInstancesInGame;

    private bool ShouldConsiderMaxInstances => maxInstancesInGame > 0;

    private PlayerControllerBase? Player
    {
        get
        {
            if (player == null) player = UniqueGameObjects.GetMainPlayer();
            return player;
        }
    }

    /// <summary>Applies to the next uses.</summary>
    public void SetDuration(float duration) => this.duration = duration;

    public virtual bool CanInvoke(Vector2 position) => Player is var player
        && (player == null || (CanBeCastOnFog || player.CanAimAt(position)) && (CanBeCastOnNonWalkableTerrain || player.IsWalkableTerrain(position)));

    /// <summary>The caller has to check first that the power can be cast.</summary>
    public SceneObject? InvokeSpecial(Vector2 position)
    {
        var instance = Spawn(position);
        Cooldown.Reset();
        if (Player != null) Player.PlayerPowers.OnPowerUsed(powerKey);
        return instance;
    }

    public bool IsReady() => !IsAtLimit
        && (Player == null || Player.PlayerPowers.IsPowerEnabled(powerKey)) && Cooldown.IsFull();

    public void Update(float dt) => Cooldown.Increase(dt);

    public virtual void OnInstanceDestroyed(PowerLogicScript powerLogic)
    {
        if (ShouldConsiderMaxInstances) currentInstancesInGame--;
    }

    private void Configure(Configuration configuration)
    {
        ReadSettings(configuration);
        Cooldown.Fill();
        duration = configuration.GetConfiguration("duration", null)?.GetFloat("duration", 0) ?? duration;
    }

    private SceneObject? Spawn(Vector2 position)
    {
        if (convertToGuiPosition && UniqueGameObjects.GetGuiCamera() is { } gui)
            position = gui.ScreenToWorld(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(position));
        var instance = PoolManager.Spawn(powerTemplate);
        if (instance == null) return null;
        if (ShouldConsiderMaxInstances) currentInstancesInGame++;
        var logic = instance.Get<PowerLogicScript>()!;
        logic.SetDuration(duration);
        logic.Init(position.RoundCoordinates(), this);
        return instance;
    }
}
