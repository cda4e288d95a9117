using Quellmarch.Engine.Interface;

namespace Quellmarch.Services;

public enum RateAnswer
{
    Rate,
    Later,
    Never,
}

/// <summary>The texts of the window in the player's language.</summary>
public readonly record struct RateTexts(string Title, string Message, string Rate, string Later, string Reject);

/// <summary>Asks how the player likes the game. Escape means "later".</summary>
public sealed class RatingWindow : Component
{
    public LocalizedUITextScript titleText = null!, messageText = null!, rateText = null!, laterText = null!, rejectText = null!;
    public Button rateButton = null!, laterButton = null!, rejectButton = null!;

    private Action<RateAnswer>? dismissed;

    public void SetDismissCallback(Action<RateAnswer> callback) => dismissed = callback;

    public void Show(RateTexts texts)
    {
        Object.SetActive(true);
        titleText.SetText(texts.Title);
        messageText.SetText(texts.Message);
        rateText.SetText(texts.Rate);
        laterText.SetText(texts.Later);
        rejectText.SetText(texts.Reject);
    }

    /// <summary>Closes the window without an answer.</summary>
    public void Dismiss()
    {
        dismissed = null;
        Object.SetActive(false);
    }

    public void HandleButtonEvent(RateAnswer answer)
    {
        var told = dismissed;
        Dismiss();
        told?.Invoke(answer);
    }

    protected override void OnCreate()
    {
        rateButton.Clicked.Add(() => HandleButtonEvent(RateAnswer.Rate));
        laterButton.Clicked.Add(() => HandleButtonEvent(RateAnswer.Later));
        rejectButton.Clicked.Add(() => HandleButtonEvent(RateAnswer.Never));
        Object.Add<EscapeTaker>().Taken.Add(() => HandleButtonEvent(RateAnswer.Later));
    }
}
