using Quellmarch.Engine.Sound;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Foundation;

public sealed class TimerTests
{
    public TimerTests() => GameLoop.Reset();

    [Fact]
    public void What_passes_the_end_of_a_period_starts_the_next_ones()
    {
        var timer = new Accumulator { total = 1 };
        timer.Increase(1.25f);
        Assert.True(timer.IsFull());
        timer.Increase(5); // nothing while full
        timer.Reset();
        Assert.Equal((0.25f, true), (timer.current, timer.IsEmpty()));
        timer.Increase(0.75f);
        timer.Reset();
        Assert.Equal(0.25f, timer.current);

        timer.Decrease(0.25f);
        timer.Fill();
        timer.Reset();
        Assert.Equal(0, timer.current);

        timer.Increase(2.5f); // longer than a whole period: full again immediately
        timer.Reset();
        Assert.True(timer.IsFull());
    }

    [Fact]
    public void A_timer_without_length_is_full()
    {
        var timer = new Accumulator();
        Assert.Equal((true, false, 1f, 100), (timer.IsFull(), timer.IsEmpty(), timer.GetAlpha(), timer.GetPercentage()));
        Assert.Equal((12, 38), (new Accumulator { total = 8, current = 1 }.GetPercentage(), new Accumulator { total = 8, current = 3 }.GetPercentage()));
    }

    [Fact]
    public void The_action_of_a_full_timer_sees_it_full()
    {
        var timer = new Accumulator { total = 1 };
        var seen = new List<float>();
        for (var i = 0; i < 4; i++) timer.CallOnFull(0.5f, () => seen.Add(timer.current));
        Assert.Equal([1, 1], seen);
        Assert.True(timer.CallOnFull(1, reset: false, () => { }));
        Assert.True(timer.CallOnFull(0, () => { }));
    }

    [Fact]
    public void A_cooldown_uses_its_overflow_once()
    {
        var clock = new Cooldown { cooldown = 1 };
        clock.Update(0.75f);
        clock.Update(0.75f);
        Assert.True(clock.IsReady());
        clock.Reset();
        Assert.Equal(0.5f, clock.reload);
        clock.Reset();
        Assert.Equal(0, clock.reload);

        clock.Reset(1.5f);
        clock.Update(1);
        Assert.False(clock.IsReady());
    }

    [Fact]
    public void Damage_feedback_comes_twice_a_second_of_real_time()
    {
        GameLoop.RunSeconds(1);
        Time.Scale = 0;
        var rate = new TimeFrequency();
        var accepted = 0;
        for (var frame = 0; frame < 120; frame++)
        {
            GameLoop.Run(1);
            if (rate.Update()) accepted++;
        }
        Assert.Equal(3, accepted);
    }

    [Fact]
    public void Pauses_do_not_nest_and_keep_the_speed()
    {
        var pause = GamePause.Instance;
        Time.Scale = 2;
        pause.Pause();
        pause.Pause();
        Assert.Equal((true, 0f, true), (pause.IsPaused(), Time.Scale, SoundMixer.IsPaused));
        pause.Resume();
        pause.Resume();
        Assert.Equal((2f, false), (Time.Scale, SoundMixer.IsPaused));
    }

    [Fact]
    public void Earlier_values_come_back_in_order()
    {
        var value = 1;
        var restore = new RestoreableStackValueDelegate<int>(() => value, v => value = v);
        restore.Set(2);
        restore.Set(3);
        restore.RestorePrevious();
        Assert.Equal(2, value);
        restore.RestorePrevious();
        restore.RestorePrevious();
        Assert.Equal(1, value);
    }

    [Fact]
    public void A_slow_drift_is_reported_once_it_has_gone_far_enough()
    {
        var monitor = new FloatMonitor(1);
        var reported = new[] { 1.005f, 1.009f, 1.011f, 1.012f }.Select(value =>
        {
            monitor.Update(value);
            return monitor.WasChanged();
        });
        Assert.Equal([false, false, true, false], reported);
    }
}
