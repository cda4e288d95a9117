using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>
/// An area that a player captures by having units inside. Other players' units stop the capture, and when the player leaves, the
/// progress decreases. The units in the area are only updated at intervals.
/// </summary>
public sealed partial class CapturableScript : Component, Poolable, IConfigurationReceiver
{
    [Setting("captureRange")] public float range = 100;

    /// <summary>The owner's name; empty if there is none.</summary>
    [NameOf("player")] public string currentPlayer = "";

    /// <summary>The capture time in seconds, with one unit of weight 1 and with the full weight.</summary>
    [Setting("maxCaptureCooldown")] public float maxCaptureCooldown = 1;
    [Setting("minCaptureCooldown")] public float minCaptureCooldown = 1;

    /// <summary>The full weight; additional units have no effect.</summary>
    [Setting("maxCapturingUnits")] public int maxCapturingUnits = 1;

    /// <summary>Seconds of progress lost per second.</summary>
    [Setting("unloadCaptureSpeed?")] public float unloadCaptureSpeed = 5;

    /// <summary>Players whose units are ignored.</summary>
    public List<string> excludedPlayers = [];

    /// <summary>If this isn't empty, only these units count, no matter who owns them.</summary>
    public List<TargetableBehaviour> fixedTargets = [];

    /// <summary>If false, the progress stays when the area is empty, and rivals remove it as slowly as it was made.</summary>
    public bool unloadCapture = true;

    [NameOf("sound")] public string captureSoundName = "";
    [NameOf("sound")] public string captureLostSoundName = "";
    [NameOf("sound")] public string capturedSoundName = "";

    /// <summary>The player who makes the progress.</summary>
    [NotAuthored] public string? capturePlayer;

    /// <summary>The progress in seconds.</summary>
    [NotAuthored] public readonly Accumulator captureCooldown = new();

    private readonly AudioHandlerSoundGroup captureSound = new(), captureLostSound = new(), capturedSound = new();
    private SceneObject? captureViewObject;
    private bool capturable = true;
    private bool isCapturing;

    public Event<CapturableScript> EventOnStartCapturing { get; } = new();

    /// <summary>Raised when the capture is given up, and just before it is completed.</summary>
    public Event<CapturableScript> EventOnStopCapturing { get; } = new();
    public Event<CapturableScript> EventOnCaptured { get; } = new();

    public string GetCurrentPlayer() => currentPlayer;
    public string? GetCapturePlayer() => capturePlayer;
    public float GetCaptureRange() => range;

    /// <summary>From 0 to 1.</summary>
    public float GetCurrentCapture() => captureCooldown.GetAlpha();

    public bool IsCapturable() => capturable;
    public void SetCapturable(bool capturable) => this.capturable = capturable;

    /// <summary>Nobody can take it from now on. What somebody has begun is given up.</summary>
    public void Close()
    {
        if (isCapturing) LoseCapture(tell: true);
        capturable = false;
    }

    public bool IsCapturing() => PlayerHasCapture() && (unloadCapture || targetsInRange.Count > 0);

    /// <summary>Whether that player makes the progress and has units in the area.</summary>
    public bool IsHeldBy(string player) => capturable && capturePlayerHasUnitsInRange && capturePlayer == player;

    public bool PlayerHasCapture() => !string.IsNullOrEmpty(capturePlayer) && !captureCooldown.IsEmpty();

    public void SetCaptureCooldown(float seconds) => captureCooldown.total = seconds;
    public void SetCaptureCheckTime(float seconds) => checkForUnitsCooldown.total = seconds;
    public void SetUnloadCaptureSpeed(float speed) => unloadCaptureSpeed = speed;

    /// <summary>Gives the area to the player immediately. The sound is a success: it isn't heard when the enemies take it.</summary>
    public void Capture(string playerName)
    {
        GiveTo(playerName);
        if (playerName == Players.PLAYER_0) capturedSound.Play(Transform);
    }

    /// <summary>For the player who has the area from the start. Nobody has captured anything, so nothing is heard.</summary>
    public void GiveTo(string playerName)
    {
        currentPlayer = playerName;
        StopCapturing();
        EventOnStopCapturing.Raise(this);
        EventOnCaptured.Raise(this);
    }

    public void CaptureForSoldiers() => Capture(Players.PLAYER_0);

    /// <summary>Removes the owner without reporting it.</summary>
    public void ReleaseCapture() => currentPlayer = "";

    /// <summary>Hides the indicators while this object is hidden; null ends that.</summary>
    public void SetCapturableObjectForView(SceneObject? owner)
    {
        if (captureViewObject == null) return;
        if (owner != null) LayerDependencyScript.AddLayerDependency(captureViewObject, owner);
        else captureViewObject.Get<LayerDependencyScript>()?.owner = null;
    }

    public void OnPooled()
    {
        StopCapturing();
        currentPlayer = "";
        captureCooldown.Deplete();
        checkForUnitsCooldown.Deplete();
        targetsInRange.Clear();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        captureCooldown.total = maxCaptureCooldown;
        if (!configuration.HasValue("excludedTeams")) return;
        var teams = new string[configuration.GetItemsCount<string>("excludedTeams")];
        configuration.GetStringArray("excludedTeams", teams);
        excludedPlayers = [.. teams];
    }

    protected override void OnCreate()
    {
        captureSound.SetSoundName(captureSoundName);
        captureLostSound.SetSoundName(captureLostSoundName);
        capturedSound.SetSoundName(capturedSoundName);
        CreateSearch();
    }

    protected override void OnStart()
    {
        captureCooldown.total = maxCaptureCooldown;
        captureCooldown.Deplete();
        CreateView();
    }

    private void CreateView()
    {
        var player = UniqueGameObjects.GetMainPlayer();
        if (player == null || player.captureIndicatorViewTemplate == null || captureViewObject != null) return;
        captureViewObject = PoolManager.Spawn(player.captureIndicatorViewTemplate);
        if (captureViewObject == null) return;
        captureViewObject.Transform.SetParent(Transform);
        captureViewObject.Transform.LocalPosition = default;
        captureViewObject.Get<CaptureIndicatorViewScript>()!.SetCapturable(this);
    }

    private void StartCapturing()
    {
        captureCooldown.Reset();
        isCapturing = true;
        captureSound.Play(Transform);
    }

    private void StopCapturing()
    {
        isCapturing = false;
        capturePlayer = null;
        captureCooldown.Reset();
        captureSound.Stop();
    }
}
