using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>A dot of a road on the map.</summary>
public abstract class ProgressionPoint : Component
{
    /// <summary>Whether something covers the dot, so that it always stays hidden.</summary>
    [NotAuthored] public bool keepHidden;

    private IFadable picture = null!;

    public void Show(float seconds, float delay)
    {
        if (keepHidden) return;
        Object.SetActive(true);
        Work.Cancel(Object);
        picture.Alpha = 0;
        Tween.Alpha(Object, 1, seconds).Delay(delay);
    }

    public void ShowWithoutAnimation()
    {
        if (keepHidden) return;
        Object.SetActive(true);
        Work.Cancel(Object);
        picture.Alpha = 1;
    }

    protected abstract IFadable FindPicture();

    protected override void OnCreate() => picture = FindPicture();
}

/// <summary>A dot on a canvas.</summary>
[Requires(typeof(Image))]
public sealed class ProgressionPointImageImpl : ProgressionPoint
{
    protected override IFadable FindPicture() => Get<Image>()!;
}
