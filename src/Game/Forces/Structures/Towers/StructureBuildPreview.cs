using Quellmarch.Engine.Sprites;

namespace Quellmarch.Structures;

/// <summary>A preview of a structure before it is built.</summary>
public abstract class StructureBuildPreview : Component
{
    public abstract void Prepare();
    public abstract void StartBuilding();
    public abstract void CompleteBuilding();
}

/// <summary>A pale picture that fades in at the empty place.</summary>
public sealed class StructureBuildPreviewBasic : StructureBuildPreview, Poolable
{
    private const float FadeTime = 0.4f; // seconds

    [Authored] private Sprite previewSprite = null!;
    [Authored] private Sprite holderSprite = null!;

    public override void Prepare()
    {
        Show(true);
        (previewSprite.Alpha, holderSprite.Alpha) = (0, 1);
    }

    public override void StartBuilding()
    {
        Work.Cancel(previewSprite.Object);
        Tween.Alpha(previewSprite.Object, 1, FadeTime).From(0);
    }

    public override void CompleteBuilding()
    {
        Work.Cancel(previewSprite.Object);
        holderSprite.Alpha = 0;
        Tween.Alpha(previewSprite.Object, 0, FadeTime).OnComplete(Show, false);
    }

    public void OnPooled() => Show(false);

    protected override void OnCreate() => Show(false);

    private void Show(bool shown)
    {
        previewSprite.Object.SetActive(shown);
        holderSprite.Object.SetActive(shown);
    }
}
