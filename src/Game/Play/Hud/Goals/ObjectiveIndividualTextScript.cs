using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>One line in the list of goals, with its check box.</summary>
public sealed class ObjectiveIndividualTextScript : Component
{
    private const float PulseTime = 0.12f, PulseScale = 1.4f, SettleTime = 0.06f, DoneAlpha = 0.75f, Slide = 100, ActivationDelay = 1;

    public Label text = null!;
    public NamedImage doneSprite = null!;

    /// <summary>The pictures of the check box.</summary>
    [NameOf("sprite")] public string spriteNotCheckedName = "gui_notification_assets_0005", spriteCheckedName = "gui_notification_assets_0006";

    private Objective? objective;
    private (int Current, int Total, int Guarded)? shownProgress;
    private Vector2 textPosition, donePosition; // the positions at rest

    public bool IsTicked { get; private set; }

    public bool IsShown => text.Object.ActiveSelf;

    public void SetObjective(Objective objective)
    {
        (this.objective, shownProgress) = (objective, null);
        UpdateValues();
        UpdateIsActive(objective.IsActive, objective.IsDone);
    }

    /// <summary>Updates the text if the goal's progress has changed. Returns whether it has.</summary>
    public bool UpdateValues()
    {
        if (objective == null) return false;
        var progress = (objective.CurrentProgress, objective.TotalProgress, objective.Guarded);
        if (shownProgress == progress) return false;
        shownProgress = progress;
        text.Text = Objective.FormatObjectiveDescriptionWithProgress(objective);
        return true;
    }

    /// <summary>Shows or hides the line, and sets its check box.</summary>
    public void UpdateIsActive(bool active, bool done)
    {
        IsTicked = done;
        doneSprite.Show(done ? spriteCheckedName : spriteNotCheckedName);
        SetActive(active);
        SetAlpha(active ? 1 : 0);
    }

    public void UpdateIsActiveWithDelay(bool active, bool done) => Work.Call(this, ActivationDelay, () => UpdateIsActive(active, done));

    /// <summary>Checks the goal off. If it has to disappear, it does so after a delay.</summary>
    public void Done(float delay, bool leave)
    {
        CancelTweens();
        UpdateIsActive(active: true, done: true);
        Place(text, textPosition);
        Place(Box, donePosition);
        Tween.Scale(Box.Object, PulseScale, PulseTime).Ease(Easing.QuadIn).OnComplete(() =>
        {
            Tween.Scale(Box.Object, 1, SettleTime).Ease(Easing.QuadIn);
            Tween.Alpha(text.Object, DoneAlpha, SettleTime).Ease(Easing.QuadIn).OnComplete(() =>
            {
                if (leave) Leave(delay);
            });
        });
    }

    public void Leave(float delay)
    {
        CancelTweens();
        foreach (var (part, rest) in Parts)
        {
            Tween.Alpha(part.Object, 0, SettleTime).Delay(delay).Ease(Easing.QuadIn);
            Tween.MoveLocalX(part.Object, rest.X + Slide, SettleTime).On(part.Rect).Delay(delay).Ease(Easing.QuadOut);
        }
        Work.Call(text.Object, delay + SettleTime, () => SetActive(false));
    }

    public void Activate(float delay)
    {
        CancelTweens();
        SetActive(true);
        SetAlpha(0);
        foreach (var (part, rest) in Parts)
        {
            Place(part, rest - new Vector2(Slide, 0));
            Tween.Alpha(part.Object, 1, PulseTime).Delay(delay).Ease(Easing.QuadIn);
            Tween.MoveLocalX(part.Object, rest.X, PulseTime).On(part.Rect).Delay(delay).Ease(Easing.QuadOut);
        }
    }

    protected override void OnCreate() => (textPosition, donePosition) = (text.Rect.AnchoredPosition, Box.Rect.AnchoredPosition);

    private Image Box => doneSprite.Get<Image>()!;

    private IEnumerable<(Graphic Part, Vector2 Place)> Parts => [(text, textPosition), (Box, donePosition)];

    private static void Place(Graphic part, Vector2 place) => part.Rect.AnchoredPosition = place;

    private void CancelTweens()
    {
        Work.Cancel(text.Object);
        Work.Cancel(Box.Object);
        Box.Transform.LocalScale = Vector3.One;
    }

    private void SetActive(bool active)
    {
        text.Object.SetActive(active);
        Box.Object.SetActive(active);
    }

    private void SetAlpha(float alpha) => (text.Color, Box.Color) = (text.Color.WithAlpha(alpha), Box.Color.WithAlpha(alpha));
}
