using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>The badge of an alert. It shows the number of things to do if that has a single digit, and otherwise a mark.</summary>
public sealed class LevelSelectionAlertViewScript : Component
{
    private const string ShowState = "Show", HideState = "Hide";

    [Plays(ShowState, HideState)] public StateAnimator animator = null!;

    /// <summary>Without them, something else writes into the badge.</summary>
    public Image? alertImage;
    public Label? text;

    public bool IsVisible { get; private set; }

    public void Show(int number)
    {
        if (!IsVisible) animator.Play(ShowState);
        IsVisible = true;
        UpdateNumber(number);
    }

    public void Hide()
    {
        if (IsVisible) animator.Play(HideState);
        IsVisible = false;
    }

    protected override void OnEnable()
    {
        if (IsVisible) animator.Play(ShowState);
    }

    private void UpdateNumber(int number)
    {
        if (alertImage == null || text == null) return;
        var isDigit = number is >= 1 and <= 9;
        (alertImage.Enabled, text.Enabled) = (!isDigit, isDigit);
        if (isDigit) text.Text = $"{number}";
    }
}
