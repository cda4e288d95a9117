using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>A crowd whose size can be changed while watching the frame rate.</summary>
internal abstract class PerformanceEntitiesScript : BaseTestSceneScript
{
    /// <summary>The approximate size of one unit.</summary>
    public static readonly Bounds Box = new(Vector3.Zero, new Vector3(30, 30, 0));

    public int entitiesCount = 100;

    /// <summary>If true, units in front are drawn over those behind.</summary>
    public bool layerOrderEnabled = true;

    /// <summary>If true, they only appear inside the view.</summary>
    public bool spawnInsideCamera;

    public bool showEntitiesCount = true;

    protected readonly List<SceneObject> testingObjects = [];

    private int entitiesInsideCamera;

    protected Camera WorldCamera { get; private set; } = null!;

    /// <summary>The more there are, the larger the steps.</summary>
    public static int Less(int count) => count switch
    {
        < 20 => Math.Max(count - 1, 0),
        < 200 => count - 10,
        < 2000 => count - 100,
        < 20000 => count - 1000,
        _ => count,
    };

    /// <inheritdoc cref="Less"/>
    public static int More(int count, int fromElevenOn = 5) => count + count switch
    {
        <= 10 => 1,
        <= 100 => fromElevenOn,
        <= 1000 => 50,
        <= 10000 => 500,
        _ => 5000,
    };

    /// <summary>Replaces all of them.</summary>
    public void Regenerate()
    {
        Clear();
        Generate();
    }

    protected static void AddSwitch(DebugPanelScript panel, string title, Func<bool> isOn, Action toggle) =>
        panel.AddButton(title, _ => toggle(), button => button.Text.Text = DebugPanelScript.GetOnOffText(title, isOn()));

    protected abstract void Clear();

    protected abstract void Generate();

    /// <summary>The buttons before those that every crowd has.</summary>
    protected virtual void AddSwitches(DebugPanelScript panel) { }

    /// <summary>Changes a component on each object that has it.</summary>
    protected void ForAll<T>(Action<T> change) where T : Component
    {
        foreach (var o in testingObjects) o.WithComponentDo(change);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        WorldCamera = UniqueGameObjects.GetWorldCamera()!;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (UniqueGameObjects.GetScrollManager() is { } scroll) (scroll.minZoomFactor, scroll.maxZoomFactor) = (0.5f, 2);
        FogOfWarTextureScript.tweenVisionOnDestroy = false; // a removed unit stops seeing immediately
        Generate();
    }

    protected override void OnDestroy() => FogOfWarTextureScript.tweenVisionOnDestroy = true;

    protected override void AddTo(DebugPanelScript panel)
    {
        ShowCounters(panel);
        panel.AddPanelLabel("Entities count: {0}", label => label.Write(entitiesCount));
        panel.AddButton("Toggle count inside screen", _ => showEntitiesCount = !showEntitiesCount);
        panel.AddPanelLabel("Inside screen: {0}", label => label.Write(entitiesInsideCamera) && showEntitiesCount);
        panel.AddButton("Units: +", _ => Change(More(entitiesCount)));
        panel.AddButton("Units: -", _ => Change(Less(entitiesCount)));
        AddSwitches(panel);
        AddSwitch(panel, "Ordering", () => layerOrderEnabled, ToggleOrder);
        AddSwitch(panel, "Inside camera", () => spawnInsideCamera, () =>
        {
            spawnInsideCamera = !spawnInsideCamera;
            Regenerate();
        });
        panel.AddButton("Regenerate", _ => Regenerate());
    }

    protected override void OnFrame()
    {
        if (!showEntitiesCount) return;
        entitiesInsideCamera = 0;
        foreach (var o in testingObjects)
            if (WorldCamera.IsRelativeInsideScreen(o.Transform.Position.ToVector2(), Box)) entitiesInsideCamera++;
    }

    private void Change(int count)
    {
        entitiesCount = count;
        Regenerate();
    }

    private void ToggleOrder()
    {
        layerOrderEnabled = !layerOrderEnabled;
        ForAll<LayerBehaviour>(layer =>
        {
            layer.Enabled = layerOrderEnabled;
            if (!layerOrderEnabled) layer.Transform.Position = layer.Transform.Position with { Z = 0 };
        });
    }
}
