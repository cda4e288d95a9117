using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Text;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// All animations of all jointed figures side by side: <c>./play --scene skeletons</c>. Space shows events, Shift shows attach points, Z
/// slows the animations down, and M and N change the distance between the figures.
/// </summary>
internal static class SkeletonsScene
{
    public const string Name = "skeletons";

    public static void Build()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Size = 768;
        camera.ClearColor = Color.FromHex(0x8A6B4F);
        camera.Object.Add<FreeCamera>().borders = new Rect(-4000, -4000, 8000, 8000);
        camera.Object.Add<SkeletonsViewer>();

        var sources = new SceneObject("Sprites");
        sources.Add<SpriteSheetDataBehaviour>().spritesheetListPlist = "sheets/all";
        sources.Add<SpriteResourceManager>();
    }
}

/// <summary>Arranges the figures in a grid and handles the keys.</summary>
internal sealed class SkeletonsViewer : Component
{
    private const float SlowMotion = 0.2f, SpacingStep = 1.1f;

    private readonly List<SceneObject> skeletons = [];
    private static readonly Vector2 partSpacing = new(170, 150);
    private Vector2 spacing = new(260, 250);
    private int partColumns;

    public bool ShowsEvents => Input.Held(Key.Space);

    public bool ShowsAttachPoints => Input.Held(Key.LeftShift) || Input.Held(Key.RightShift);

    protected override void OnStart()
    {
        foreach (var document in Assets.LoadTexts("skeletons"))
        {
            var asset = new ExoSkeletonDataAsset { document = document.Name };
            asset.Prepare();
            for (var i = 0; i < asset.Animations.Length; i++) skeletons.Add(Show(asset, i));
            ShowParts(asset);
        }
    }

    protected override void OnFrame()
    {
        Time.Scale = Input.Held(Key.Z) ? SlowMotion : 1;
        DebugLines.Shown = ShowsAttachPoints;
        if (Input.Released(Key.M)) spacing *= SpacingStep;
        if (Input.Released(Key.N)) spacing /= SpacingStep;
        var columns = Math.Max(1, (int)Math.Ceiling(Math.Sqrt(skeletons.Count)));
        var middle = new Vector2(columns - 1, 1 - (skeletons.Count + columns - 1) / columns) / 2;
        for (var i = 0; i < skeletons.Count; i++)
            skeletons[i].Transform.Position = new Vector3((new Vector2(i % columns, -(i / columns)) - middle) * spacing, 0);
    }

    /// <summary>To the left of the figures, with a column for each.</summary>
    private void ShowParts(ExoSkeletonDataAsset asset)
    {
        var parts = new SceneObject("Parts of " + asset.document).Add<ExoSkeletonPartDebugger>();
        (parts.asset, parts.offset, parts.columns) = (asset, partSpacing, 1);
        parts.Transform.Position = new Vector3(-520 - partSpacing.X * partColumns++, 270, 0);
    }

    private SceneObject Show(ExoSkeletonDataAsset asset, int animation)
    {
        var place = Template.Build(asset.Animations[animation].name, o =>
        {
            var figure = new SceneObject("ExoSkeleton", o);
            var data = figure.Add<ExoSkeletonData>();
            data.asset = asset;
            figure.Add<ExoSkeletonRenderer>().exoSkeletonData = data;
            var animator = figure.Add<ExoSkeletonAnimator>();
            (animator.data, animator.animationToUse) = (data, animation);
        }).Instantiate();
        var label = new SceneObject("Name", place).Add<TextMesh>();
        (label.Text, label.Style) = (place.Name, new TextStyle { Size = 18, Outline = 2 });
        label.Transform.LocalPosition = new Vector3(0, -50, 0);
        var marks = place.Add<SkeletonMarks>();
        (marks.viewer, marks.data) = (this, place.GetInChildren<ExoSkeletonData>()!);
        place.GetInChildren<ExoSkeletonAnimator>()!.animationEvent.Add(marks.ShowEvent);
        return place;
    }
}

/// <summary>Shows a figure's events as rising words, and its attach points as crosses.</summary>
internal sealed class SkeletonMarks : Component
{
    private const float RisingSeconds = 0.8f, RisingHeight = 60, CrossSize = 6;

    [NotAuthored] public SkeletonsViewer viewer = null!;
    [NotAuthored] public ExoSkeletonData data = null!;

    public void ShowEvent(string name)
    {
        if (!viewer.ShowsEvents) return;
        var word = new SceneObject("EventText", Object);
        var text = word.Add<TextMesh>();
        (text.Text, text.Style) = (name, new TextStyle { Size = 22, Outline = 2 });
        word.Transform.LocalPosition = new Vector3(0, 0, -1);
        Tween.MoveLocal(word, new Vector3(0, RisingHeight, -1), RisingSeconds).OnComplete(word.Destroy);
    }

    protected override void OnLateFrame()
    {
        if (!viewer.ShowsAttachPoints) return;
        foreach (var point in data.attachPoints)
        {
            var place = Vector2.Transform(point.matrix.Translation, data.Transform.ShownMatrix);
            DebugLines.Line(place - new Vector2(CrossSize, 0), place + new Vector2(CrossSize, 0), Color.White);
            DebugLines.Line(place - new Vector2(0, CrossSize), place + new Vector2(0, CrossSize), Color.White);
        }
    }
}
