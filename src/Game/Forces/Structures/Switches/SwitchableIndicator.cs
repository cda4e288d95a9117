using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Structures;

/// <summary>Shows above a switchable object which team is using it.</summary>
public abstract class SwitchableIndicator : Component
{
    public abstract void SetTeam(string team);

    /// <summary>Counted: it stays visible until each call of this was followed by one of Hide.</summary>
    public abstract void Show();

    public abstract void Hide();
}

public sealed class SwitchableIndicatorImpl : SwitchableIndicator
{
    private const float PulseTime = 0.5f, LowAlpha = 0.5f;

    public CanvasGroup canvasGroup = null!;
    public Image playerTeam = null!;
    public Image enemyTeam = null!;

    private string currentTeam = "";
    private bool hidden;
    private int count;

    public override void SetTeam(string team) => currentTeam = team;

    public override void Show()
    {
        count++;
        UpdateVisibility();
    }

    public override void Hide()
    {
        count = Math.Max(count - 1, 0); // scripts can change the owner without a capture
        UpdateVisibility();
    }

    protected override void OnCreate() => UpdateVisibility();

    private void UpdateVisibility()
    {
        if (count > 0 == !hidden) return;
        hidden = !hidden;
        canvasGroup.Alpha = hidden ? 0 : 1;
        foreach (var image in (ReadOnlySpan<Image>)[playerTeam, enemyTeam])
        {
            Work.Cancel(image.Object);
            image.Color = image.Color.WithAlpha(0);
        }
        if (hidden) (count, currentTeam) = (0, "");
        else Tween.Alpha((currentTeam == Players.PLAYER_0 ? playerTeam : enemyTeam).Object, 1, PulseTime).From(LowAlpha).PingPong();
    }
}
