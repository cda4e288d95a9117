using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Structures;

/// <summary>What is seen of a structure before it is there.</summary>
public abstract class StructureBuildPreview : Component
{
    public abstract void Prepare();
    public abstract void StartBuilding();
    public abstract void CompleteBuilding();
}

/// <summary>A pale picture that fades in over the empty place.</summary>
public class StructureBuildPreviewBasic : StructureBuildPreview, Poolable
{
    private const float FadeTime = 0.4f; // seconds

    [Authored] private Sprite _previewSprite = null!;
    [Authored] private Sprite _holderSprite = null!;

    public override void Prepare()
    {
        Show(true);
        (_previewSprite.Alpha, _holderSprite.Alpha) = (0, 1);
    }

    public override void StartBuilding()
    {
        Work.Cancel(_previewSprite.Object);
        Tween.Alpha(_previewSprite.Object, 1, FadeTime).From(0);
    }

    public override void CompleteBuilding()
    {
        Work.Cancel(_previewSprite.Object);
        _holderSprite.Alpha = 0;
        Tween.Alpha(_previewSprite.Object, 0, FadeTime).OnComplete(Show, false);
    }

    public void OnSpawned() { }

    public void OnPooled() => Show(false);

    protected override void OnCreate() => Show(false);

    private void Show(bool shown)
    {
        _previewSprite.Object.SetActive(shown);
        _holderSprite.Object.SetActive(shown);
    }
}
