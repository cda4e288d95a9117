using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>The lamp of a trap: it fills up in its last seconds, and blinks before the trap closes.</summary>
public sealed class PeripheralTrapTimerScript : Component
{
    private const int Empty = 0, Full = 4, Dead = 5; // of the pictures
    private const int Steps = 6;                     // in which the warning passes; the last two blink

    public Sprite timerSprite = null!;

    /// <summary>So many seconds before the trap closes it begins.</summary>
    public float warningTime = 6;

    [NameOf("sprite")] public string[] timerSprites =
        ["stage10_timer_0001", "stage10_timer_0002", "stage10_timer_0003", "stage10_timer_0004", "stage10_timer_0005", "stage10_timer_0006"];

    private readonly Accumulator timerLastWarningCooldown = new() { total = 0.132f };
    private SpriteHandle[] timerSpritesSequence = []; // from its creation on
    private int currentTimerSprite = -1;
    private bool trapTurnedOffForever;

    public enum TimerState
    {
        OFF = 0,
        LOADING = 1,
        ALERT = 2,
    }

    public TimerState State { get; private set; }

    /// <summary>Which of its pictures it shows, from 1.</summary>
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
