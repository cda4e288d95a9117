using System.Globalization;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Displays an amount that the player has.</summary>
public interface CurrencyView : IEngineObject;

/// <summary>Displays the player's wallet. Spending is shown immediately; earnings are counted up, and larger amounts take longer.</summary>
public sealed class CurrencyViewScript : Component, CurrencyView
{
    public const float animationMinCoinsRef = 60, animationMaxCoinsRef = 70000;

    public LocalizedUITextScript text = null!;

    /// <summary>The time between two steps.</summary>
    public float animationWaitSeconds = 0.03f;

    /// <summary>For gains of up to 60, and for gains of 70,000 or more.</summary>
    public float animationMinSeconds = 0.3f, animationMaxSeconds = 1.5f;

    private const int Nothing = -1;

    private Currency? currency;
    private CurrencyType currencyType;
    private int currentValue = Nothing, animationRoutine;
    private bool visible = true;

    public void Configure(Currency wallet, CurrencyType type) => (currency, currencyType) = (wallet, type);

    /// <summary>While it is hidden, changes wait.</summary>
    public void SetVisible(bool isVisible) => visible = isVisible;

    public void AnimateCoinsValue(int from, int to)
    {
        if (animationRoutine != 0)
        {
            Work.Cancel(animationRoutine);
            animationRoutine = 0;
            Show(from);
        }

        if (from < to) animationRoutine = Work.Start(this, CountUp(from, to));
        else Show(to);
    }

    protected override void OnFrame()
    {
        if (currency == null) return;
        var target = currency.GetCurrencyValue(currencyType);
        if (target == currentValue) return;
        if (currentValue == Nothing) Show(target);
        else if (visible) AnimateCoinsValue(currentValue, target);
        else return;
        currentValue = target;
    }

    // The routine ends with its object, so the final amount has to be set here.
    protected override void OnDisable()
    {
        if (animationRoutine == 0) return;
        animationRoutine = 0;
        Show(currentValue);
    }

    private IEnumerator<Wait> CountUp(int value, int to)
    {
        var gain = to - value;
        var longer = (animationMaxSeconds - animationMinSeconds) / (animationMaxCoinsRef - animationMinCoinsRef); // seconds per unit
        var duration = gain >= animationMaxCoinsRef ? animationMaxSeconds : animationMinSeconds + Math.Max(gain - animationMinCoinsRef, 0) * longer;
        var step = (int)MathF.Ceiling(gain / (duration / animationWaitSeconds));
        while (value < to)
        {
            yield return Wait.Seconds(animationWaitSeconds);
            Show(value);
            value += step;
        }

        Show(to);
        animationRoutine = 0;
    }

    private void Show(int amount) => text.SetText(amount.ToString(CultureInfo.InvariantCulture));
}
