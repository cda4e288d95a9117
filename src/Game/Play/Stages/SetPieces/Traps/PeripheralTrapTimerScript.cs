using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>The lamp of a trap. It fills up in the last seconds, and blinks before the trap closes.</summary>
public sealed class PeripheralTrapTimerScript : Component
{
    private const int Empty = 0, Full = 4, Dead = 5; // indexes of the pictures
    private const int Steps = 6;                     // the steps of the warning; the lamp blinks in the last two

    public Sprite timerSprite = null!;

    /// <summary>How many seconds before the trap closes the warning begins.</summary>
    public float warningTime = 6;

    [NameOf("sprite")] public string[] timerSprites =
        ["stage10_timer_0001", "stage10_timer_0002", "stage10_timer_0003", "stage10_timer_0004", "stage10_timer_0005", "stage10_timer_0006"];

    private readonly Accumulator timerLastWarningCooldown = new() { total = 0.132f };
    private SpriteHandle[] timerSpritesSequence = [];
    private int currentTimerSprite = -1;
    private bool trapTurnedOffForever;

    public enum TimerState
    {
        OFF = 0,
        LOADING = 1,
        ALERT = 2,
    }

    public TimerState State { get; private set; }

    /// <summary>The number of the picture shown, starting at 1.</summary>
    public int Shown => currentTimerSprite + 1;

    public void SetTurnedOffForever() => trapTurnedOffForever = true;

    public void Loading() => State = TimerState.LOADING;

    public void TurnOff()
    {
        if (!IsActiveAndEnabled) return;
        State = TimerState.OFF;
        ShowOff();
    }

    public void UpdateTimer(float current, float total)
    {
        if (!IsActiveAndEnabled) return;
        switch (State)
        {
            case TimerState.OFF:
                ShowOff();
                break;
            case TimerState.LOADING:
                Fill(total - current);
                break;
            case TimerState.ALERT:
                Blink();
                break;
        }
    }

    protected override void OnCreate() => timerSpritesSequence = [.. timerSprites.Select(SpriteCache.Instance.GetSprite)];

    private void Fill(float remaining)
    {
        var step = remaining >= warningTime ? 0 : (int)((1 - remaining / warningTime) * Steps);
        if (step < Full)
        {
            Show(step);
            return;
        }
        Show(Empty);
        State = TimerState.ALERT;
        timerLastWarningCooldown.Fill();
    }

    private void Blink()
    {
        timerLastWarningCooldown.Increase(Time.Delta);
        if (!timerLastWarningCooldown.IsFull()) return;
        Show(currentTimerSprite == Full ? Empty : Full);
        timerLastWarningCooldown.Reset();
    }

    private void ShowOff() => Show(trapTurnedOffForever ? Dead : Empty);

    private void Show(int picture)
    {
        if (picture == currentTimerSprite) return;
        currentTimerSprite = picture;
        timerSprite.SetSprite(timerSpritesSequence[picture]);
    }
}
