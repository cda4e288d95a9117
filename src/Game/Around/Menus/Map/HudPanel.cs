using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>A panel on the map that can slide out of the window. It can't be used while it moves.</summary>
[Requires(typeof(CanvasGroup))]
[Requires(typeof(RectTransform))]
public sealed class HudPanel : Component
{
    private const float InTime = 0.3f, OutTime = 0.15f;

    public Vector2 outPosition;

    private CanvasGroup group = null!;
    private RectTransform rect = null!;

    public bool IsVisible => group.Alpha > 0;

    public void SetInput(bool works) => group.Interactable = works;

    public void SlideIn(Action? completed = null)
    {
        (group.Alpha, group.BlocksPointer, group.Interactable) = (1, true, false);
        Move(Vector2.Zero, InTime, Easing.CubicOut, () =>
        {
            group.Interactable = true;
            completed?.Invoke();
        });
    }

    public void SlideOut()
    {
        group.Interactable = false;
        Move(outPosition, OutTime, Easing.QuadOut, () => (group.Alpha, group.BlocksPointer) = (0, false));
    }

    public void PutAway()
    {
        Work.Cancel(Object);
        rect.AnchoredPosition = outPosition;
        (group.Alpha, group.BlocksPointer, group.Interactable) = (0, false, false);
    }

    protected override void OnCreate() => (group, rect) = (Get<CanvasGroup>()!, Get<RectTransform>()!);

    private void Move(Vector2 to, float seconds, Easing easing, Action completed)
    {
        Work.Cancel(Object);
        Tween.Value(Object, rect.AnchoredPosition, to, seconds, place => rect.AnchoredPosition = place).Ease(easing).OnComplete(completed);
    }
}
