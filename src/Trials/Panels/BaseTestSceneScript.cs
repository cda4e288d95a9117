using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// Sets up a developers' scene and puts its buttons on the panel. Derive from this class for a new scene. The end of a trial takes the
/// switches back. In other scenes they stay in effect until the next such scene sets them.
/// </summary>
[Order(-1000)]
public abstract class BaseTestSceneScript : Component
{
    public bool objectPoolingEnabled = true;

    /// <summary>The number of copies that are created in advance in each new pool.</summary>
    public int defaultPoolCount = 1;

    public bool modifiersPoolingEnabled = true;
    public bool particlesEnabled = true;
    public bool initSoundGroup;
    public float defaultTimeScale = 1;
    public bool debugPanelStartVisible;
    public bool audioSystemDisabled;

    /// <summary>Records a replay from the first frame on.</summary>
    public bool startRecording;

    /// <summary>The scene's keys. They are declared when it starts.</summary>
    protected TrialKeys Keys => TrialKeys.Of(this);

    /// <summary>Null without developer tools, for example in a test.</summary>
    protected DebugPanelScript? DebugPanel { get; private set; }

    protected override void OnCreate()
    {
        if (audioSystemDisabled) AudioSystem.AudioDisabled = true;
        PoolManager.poolingEnabled = objectPoolingEnabled;
        PoolManager.defaultPoolCount = defaultPoolCount;
        if (modifiersPoolingEnabled) ModifiersPoolSingleton.Init();
        ParticleSystem.SpawnParticlesEnabled = particlesEnabled;
        Time.Scale = defaultTimeScale;
    }

    protected override void OnStart()
    {
        DebugPanel = UniqueGameObjects.GetDebugPanel();
        if (DebugPanel == null) return;
        AddTo(DebugPanel);
        if (debugPanelStartVisible) DebugPanel.ToggleDebugPanel();
        if (initSoundGroup && !audioSystemDisabled) AudioLoader.LoadCommonSounds();
        if (startRecording) DebugPanel.StartRecording();
    }

    /// <summary>The explanations of the keys make room for the counters.</summary>
    protected void ShowCounters(DebugPanelScript panel)
    {
        panel.SetEnableFPS(true);
        Keys.Offset = new Vector2(0, -CountersView.Height);
    }

    /// <summary>Derived classes add their own buttons and lines here.</summary>
    protected virtual void AddTo(DebugPanelScript panel) { }
}
