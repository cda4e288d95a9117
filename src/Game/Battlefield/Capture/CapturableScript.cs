using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

/// <summary>
/// An area that a player takes by having units in it. Others in it hold him up; when he leaves, his progress runs out.
/// Now and then it looks who is there, and goes by that until the next time.
/// </summary>
public partial class CapturableScript : Component, Poolable, IConfigurationReceiver
{
    public float range = 100;

    /// <summary>The owner's name; empty without one.</summary>
    [NameOf("player")] public string currentPlayer = "";

    /// <summary>Seconds that one unit of weight 1 needs, and those that the full weight needs.</summary>
    public float maxCaptureCooldown = 1, minCaptureCooldown = 1;

    /// <summary>The full weight: more than it doesn't help.</summary>
    public int maxCapturingUnits = 1;

    /// <summary>Seconds of progress lost in a second.</summary>
    public float unloadCaptureSpeed = 5;

    /// <summary>Whose units never count.</summary>
    public List<string> excludedPlayers = [];

    /// <summary>If there are any, only these count, whoever's they are.</summary>
    public List<TargetableBehaviour> fixedTargets = [];

    /// <summary>Off, the progress stays when nobody is there, and rivals take it away as slowly as it came.</summary>
    public bool unloadCapture = true;

    [NameOf("sound")] public string captureSoundName = "";
    [NameOf("sound")] public string captureLostSoundName = "";
    [NameOf("sound")] public string capturedSoundName = "";

    /// <summary>Whose progress it is.</summary>
    [NotAuthored] public string? capturePlayer;

    /// <summary>Seconds of capture.</summary>
    [NotAuthored] public readonly Accumulator captureCooldown = new();

    private readonly AudioHandlerSoundGroup captureSound = new(), captureLostSound = new(), capturedSound = new();
    private SceneObject? captureViewObject;
    private bool capturable = true;
    private bool isCapturing;

    public Event<CapturableScript> EventOnStartCapturing { get; } = new();

    /// <summary>Given up, or about to be taken.</summary>
    public Event<CapturableScript> EventOnStopCapturing { get; } = new();
    public Event<CapturableScript> EventOnCaptured { get; } = new();

    public string GetCurrentPlayer() => currentPlayer;
    public string? GetCapturePlayer() => capturePlayer;
    public float GetCaptureRange() => range;

    /// <summary>From 0 to 1.</summary>
    public float GetCurrentCapture() => captureCooldown.GetAlpha();

    public bool IsCapturable() => capturable;
    public void SetCapturable(bool capturable) => this.capturable = capturable;

    public bool IsCapturing() => PlayerHasCapture() && (unloadCapture || targetsInRange.Count > 0);

    public bool PlayerHasCapture() => !string.IsNullOrEmpty(capturePlayer) && !captureCooldown.IsEmpty();

    public void SetCaptureCooldown(float seconds) => captureCooldown.total = seconds;
    public void SetCaptureCheckTime(float seconds) => checkForUnitsCooldown.total = seconds;
    public void SetUnloadCaptureSpeed(float speed) => unloadCaptureSpeed = speed;

    /// <summary>Hands it over at once.</summary>
    public void Capture(string playerName)
    {
        currentPlayer = playerName;
        StopCapturing();
        EventOnStopCapturing.Raise(this);
        EventOnCaptured.Raise(this);
        capturedSound.Play(Transform);
    }

    public void CaptureForSoldiers() => Capture(Players.PLAYER_0);

    /// <summary>Nobody's again, and nobody is told.</summary>
    public void ReleaseCapture() => currentPlayer = "";

    /// <summary>Hides what it shows where that object is hidden; null ends it.</summary>
    public void SetCapturableObjectForView(SceneObject? owner)
    {
        if (captureViewObject == null) return;
        if (owner != null) LayerDependencyScript.AddLayerDependency(captureViewObject, owner);
        else captureViewObject.Get<LayerDependencyScript>()?.owner = null;
    }

    public void OnSpawned() { }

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
        range = configuration.GetFloat("captureRange");
        maxCaptureCooldown = captureCooldown.total = configuration.GetFloat("maxCaptureCooldown");
        minCaptureCooldown = configuration.GetFloat("minCaptureCooldown");
        maxCapturingUnits = configuration.GetInt("maxCapturingUnits");
        unloadCaptureSpeed = configuration.GetFloat("unloadCaptureSpeed", unloadCaptureSpeed);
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
