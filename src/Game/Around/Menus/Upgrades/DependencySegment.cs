using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>One straight segment of a line: an image that changes its color and its layer.</summary>
[Requires(typeof(Image))]
public abstract class DependencySegment : Component, DependencyLine
{
    private const float FadeSeconds = 0.33f;

    public Color activeColor = Color.White, inactiveColor = Color.White;

    private Transform? onContainer, offContainer;
    private bool? isActivated; // null until it is first set

    protected Image Image => Get<Image>()!;

    public abstract void Configure(Vector2 start, Vector2 end, bool isStart, bool isEnd);

    public void ConfigureContainers(Transform on, Transform off) => (onContainer, offContainer) = (on, off);

    public void Activate() => Switch(true);

    public void Deactivate() => Switch(false);

    void DependencyLine.Destroy() => Object.Destroy();

    protected abstract void FadeToColor(Color color, float seconds, bool isFirst);

    private void Switch(bool activated)
    {
        if (isActivated == activated) return;
        FadeToColor(activated ? activeColor : inactiveColor, FadeSeconds, isActivated == null);
        isActivated = activated;
        Transform.SetParent(activated ? onContainer : offContainer);
    }
}
