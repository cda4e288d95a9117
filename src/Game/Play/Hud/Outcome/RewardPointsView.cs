using System.Globalization;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>A number that counts up from 0, even during a pause.</summary>
public sealed class RewardPointsView : Component
{
    public Label text = null!;
    public string format = "{0}";

    /// <summary>Seconds.</summary>
    public float animationDuration = 1;

    private readonly Accumulator animationTime = new();
    private readonly UnscaledDeltatime timeKeeper = new();
    private int totalPoints;

    public void ShowPoints(int points)
    {
        totalPoints = points;
        ShowNumber(0);
        animationTime.total = animationDuration;
        animationTime.Reset(0);
        Enabled = true;
        timeKeeper.Update();
    }

    protected override void OnLateFrame()
    {
        if (totalPoints == 0) return;
        timeKeeper.Update();
        animationTime.Increase(timeKeeper.deltaTime);
        ShowNumber((int)MathF.Ceiling(totalPoints * animationTime.GetAlpha()));
        if (animationTime.IsFull()) Enabled = false;
    }

    /// <summary>Nothing is "0", not "+0".</summary>
    private void ShowNumber(int number) => text.SetLocalizedText(number == 0 ? "0" : string.Format(CultureInfo.InvariantCulture, format, number));
}
