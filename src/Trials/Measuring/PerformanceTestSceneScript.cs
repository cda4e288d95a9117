using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Animated sprites, to measure what each of them costs, and how much its vision, its drawing order and its tweens add.</summary>
internal sealed class PerformanceTestSceneScript : PerformanceEntitiesScript
{
    private const string FogSystem = "FogOfWarTextureMeshSystem";

    private static readonly string[] animationNames = ["army_marine_walk", "fellwright_fellplague_walk"];

    public int runningTweens;
    public bool tweensEnabled = true;

    /// <summary>If true, each one plays a random clip.</summary>
    public bool mixedEntities = true;

    public bool visionEnabled;

    /// <summary>If true, sprites outside the view keep their picture.</summary>
    public bool disableUpdateNotVisibleAnimators;

    public Template testObjectTemplate = null!;

    /// <summary>Restarts all tweens from the beginning.</summary>
    public void RestartTweens()
    {
        Work.CancelAll();
        if (!tweensEnabled || testingObjects.Count == 0) return;
        foreach (var o in testingObjects)
        {
            o.Get<Sprite>()!.Color = Color.White;
            (o.Transform.LocalScale, o.Transform.LocalAngle) = (Vector3.One, 0);
        }
        for (var i = 0; i < runningTweens; i++)
        {
            var o = testingObjects[Rng.Range(0, testingObjects.Count)];
            var tween = Rng.Range(0, 3) switch
            {
                0 => Tween.Scale(o, 0.8f, 1),
                1 => Tween.Alpha(o, 0.5f, 1).From(1.5f),
                _ => Tween.Rotate(o, 180, 1),
            };
            tween.Ease(Easing.QuadInOut).PingPong();
        }
    }

    protected override void Clear()
    {
        testingObjects.ForEach(static o => o.Destroy());
        testingObjects.Clear();
    }

    protected override void Generate()
    {
        var world = UniqueGameObjects.GetWorld()!.GetWorldBounds();
        var (center, size) = spawnInsideCamera
            ? (WorldCamera.Transform.Position.ToVector2(), WorldCamera.Extents.Size)
            : (world.Center.ToVector2(), world.Size.ToVector2());
        var clip = DrawClip();
        for (var i = 0; i < entitiesCount; i++)
        {
            var o = testObjectTemplate.Instantiate();
            o.WithComponentDo<UnitVisionScript>(vision => vision.Enabled = visionEnabled);
            o.Add<PerformanceTestDisableUpdateSpriteNotInCamera>().Enabled = disableUpdateNotVisibleAnimators;
            o.WithComponentDo<LayerBehaviour>(layer => layer.Enabled = layerOrderEnabled);
            var offset = new Vector2(Rng.Range(-0.5f, 0.5f), Rng.Range(-0.5f, 0.5f)) * size;
            o.Transform.Place((center + offset).ToVector3());
            o.Get<SpriteAnimator>()!.Play(mixedEntities ? DrawClip() : clip);
            testingObjects.Add(o);
        }
        RestartTweens();
    }

    protected override void AddSwitches(DebugPanelScript panel)
    {
        AddSwitch(panel, "Mixed", () => mixedEntities, () =>
        {
            mixedEntities = !mixedEntities;
            Regenerate();
        });
        panel.AddButton("Vision", _ => ToggleVision(), button =>
        {
            button.SetEnabled(SceneObject.Find(FogSystem) != null);
            button.Text.Text = DebugPanelScript.GetOnOffText("Vision", visionEnabled);
        });
        AddSwitch(panel, "Animator Optimization", () => disableUpdateNotVisibleAnimators, () =>
        {
            disableUpdateNotVisibleAnimators = !disableUpdateNotVisibleAnimators;
            ForAll<PerformanceTestDisableUpdateSpriteNotInCamera>(rest => rest.Enabled = disableUpdateNotVisibleAnimators);
        });
    }

    protected override void AddTo(DebugPanelScript panel)
    {
        base.AddTo(panel);
        panel.AddButton("Tweens: +", _ => ChangeTweens(More(runningTweens, 10)));
        panel.AddButton("Tweens: -", _ => ChangeTweens(Less(runningTweens)));
        AddSwitch(panel, "Tweens", () => tweensEnabled, () =>
        {
            tweensEnabled = !tweensEnabled;
            RestartTweens();
        });
    }

    private static Clip DrawClip() => SpriteCache.Instance.GetAnimation(animationNames[Rng.Range(0, animationNames.Length)]);

    private void ToggleVision()
    {
        visionEnabled = !visionEnabled;
        ForAll<UnitVisionScript>(vision => vision.Enabled = visionEnabled);
    }

    private void ChangeTweens(int count)
    {
        runningTweens = count;
        RestartTweens();
    }
}
