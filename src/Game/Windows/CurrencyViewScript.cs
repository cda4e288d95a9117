using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Shows what the player has of one currency. What he gains is counted up, what he pays is gone at once.</summary>
public sealed class CurrencyViewScript : Component
{
    private const int NothingShown = -1;
    private const float animationMinCoinsRef = 60, animationMaxCoinsRef = 70000; // gains that take the shortest and the longest time

    public Label text = null!;
    public CurrencyType currencyType = CurrencyType.Credits;
    public float animationWaitSeconds = 0.03f, animationMinSeconds = 0.3f, animationMaxSeconds = 1.5f;

    private Currency? currency;
    private int currentValue = NothingShown; // what the label was last told to reach
    private int animationRoutine = NothingShown;
    private bool visible = true;

    public void Configure(Currency wallet, CurrencyType type) => (currency, currencyType) = (wallet, type);

    /// <summary>What changes meanwhile is shown afterwards.</summary>
    public void SetVisible(bool isVisible) => visible = isVisible;

    public void AnimateCoinsValue(int from, int to)
    {
        if (animationRoutine != NothingShown)
        {
            Work.Cancel(animationRoutine);
            animationRoutine = NothingShown;
            ShowValue(from);
        }

        if (from < to) animationRoutine = Work.Start(this, CountUp(from, to));
        else ShowValue(to);
    }

    protected override void OnFrame()
    {
        if (currency == null) return;
        var wanted = currency.GetCurrencyValue(currencyType);
        if (wanted == currentValue) return;
        if (currentValue == NothingShown) ShowValue(wanted);
        else if (visible) AnimateCoinsValue(currentValue, wanted);
        else return;
        currentValue = wanted;
    }

    private IEnumerator<Wait> CountUp(int from, int to)
    {
        var gain = to - from;
        var longer = Math.Clamp((gain - animationMinCoinsRef) / (animationMaxCoinsRef - animationMinCoinsRef), 0, 1);
        var seconds = float.Lerp(animationMinSeconds, animationMaxSeconds, longer);
        var step = (int)MathF.Ceiling(gain / (seconds / animationWaitSeconds));
        for (var shown = from; shown < to; shown += step)
        {
            yield return Wait.Seconds(animationWaitSeconds);
            ShowValue(shown);
        }

        ShowValue(to);
        animationRoutine = NothingShown;
    }

    private void ShowValue(int value) => text.Text = $"{value}";
}
