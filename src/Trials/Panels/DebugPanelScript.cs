using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// Buttons and lines over a running scene. The scene's own buttons come first, followed in a battle by those that every battle has. A
/// closed panel costs no time.
/// </summary>
public sealed class DebugPanelScript : Component
{
    private readonly List<DebugPanelButton> buttonHelpers = [];
    private readonly List<DebugPanelLabel> labelDebugs = [];
    private DebugPanelSheet sheet = null!;
    private SceneObject panel = null!;
    private int ownButtons; // the number of the scene's buttons
    private bool mayTellOfLoading = true;

    public ReplayController? ReplayController { get; set; }

    /// <summary>The counters over the battle; null if there are none.</summary>
    public SceneObject? FpsObject { get; private set; }

    /// <summary>The buttons of the running scene itself.</summary>
    public IReadOnlyList<DebugPanelButton> OwnButtons => buttonHelpers.GetRange(0, ownButtons);

    internal Canvas MyCanvas { get; private set; } = null!;

    private static bool IsBattle => UniqueGameObjects.GetWorld() != null;

    /// <summary>For example "FPS: ON".</summary>
    public static string GetOnOffText(string prefix, bool value) => $"{prefix}: {(value ? "ON" : "OFF")}";

    public static void SetObjectsActive<T>(List<T> components, bool active) where T : Component
    {
        foreach (var component in components)
            if (component != null) component.Object.SetActive(active);
    }

    /// <summary>
    /// Adds a button for the running scene. While the panel is open, the second action updates the button's caption, and hides the button
    /// when it isn't useful.
    /// </summary>
    public DebugPanelButton AddButton(string title, Action<DebugPanelButton> action, Action<DebugPanelButton>? enabledAction = null)
    {
        var button = new DebugPanelButton(sheet.CreateDebugButton(Tone.Gold), title, action, enabledAction);
        buttonHelpers.Insert(ownButtons++, button);
        return button;
    }

    /// <summary>Adds a line that the callback updates every frame, based on the format. It is hidden while the callback returns false.</summary>
    public void AddPanelLabel(string format, LabelUpdateDelegate update) => labelDebugs.Add(new DebugPanelLabel(sheet.CreateLabelDebug(), format, update));

    /// <summary>An empty panel stays closed.</summary>
    public void ToggleDebugPanel()
    {
        panel.SetActive(!panel.ActiveSelf && buttonHelpers.Count + labelDebugs.Count > 0);
        if (panel.ActiveSelf) Refresh();
    }

    public void SetEnableFPS(bool enable)
    {
        if (FpsObject != null) FpsObject.SetActive(enable);
    }

    /// <summary>Starts recording, unless a recording is already running.</summary>
    public void StartRecording()
    {
        if (!ReplayController!.Object.ActiveSelf) ReplayController.Object.SetActive(true);
        else if (!ReplayController.IsRecording) ReplayController.StartRecording();
    }

    /// <summary>Adds a button that every battle has.</summary>
    internal void AddBattleButton(string title, Action<DebugPanelButton> action, Action<DebugPanelButton>? enabledAction = null) =>
        buttonHelpers.Add(new DebugPanelButton(sheet.CreateDebugButton(Tone.Blue), title, action, enabledAction));

    protected override void OnCreate()
    {
        MyCanvas = Object.Add<Canvas>();
        MyCanvas.Order = 400;
        Object.Add<CanvasRaycaster>();
        sheet = new DebugPanelSheet(MyCanvas);
        panel = sheet.Object;
        panel.SetActive(false);
        if (!IsBattle) return;
        FpsObject = CountersView.Make(MyCanvas);
        SetEnableFPS(DebugStaticGeneralConfiguration.ShowFastDebugPanelIngame);
        StageButtons.AddTo(this);
        BattleButtons.AddTo(this);
    }

    protected override void OnStart()
    {
        if (!IsBattle) return;
        SystemButtons.AddTo(this);
        if (DebugStaticGeneralConfiguration.ReplaySystemStartsRecording) StartRecording();
    }

    protected override void OnLateFrame()
    {
        if (mayTellOfLoading && !LoadingSceneScript.IsChanging)
        {
            mayTellOfLoading = false;
            if (IsBattle && LoadingSceneScript.LAST_SCENE_LOADING_START_TIME != 0) DebugLoadingSceneTimeViewScript.Show(MyCanvas);
        }
        if (panel.ActiveSelf) Refresh();
    }

    private void Refresh()
    {
        foreach (var button in buttonHelpers) button.CheckEnabled();
        foreach (var label in labelDebugs) label.Update();
        sheet.Arrange(buttonHelpers, labelDebugs);
    }
}
