using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>One running tween or, without a channel, one delayed call.</summary>
internal sealed class TweenItem : WorkItem
{
    public const int Endless = int.MaxValue;

    // Sums of frame times miss round numbers slightly.
    private const double Rounding = 1e-4;

    public TweenChannel? Channel;
    public object? Target;
    public TweenPath? Path;
    public Vector4 From, To;
    public bool HasFrom;
    public float Delay, Seconds;
    public Easing Easing;
    public int Plays;
    public bool ThereAndBack;
    public Action<float>? Update;
    public Callback Completion;

    private bool unscaled, started;
    private double begin; // of the tween, then of the current play, on its own clock
    private int played;

    public bool Unscaled
    {
        get => unscaled;
        set
        {
            unscaled = value;
            begin = WorkClock.Now(unscaled);
        }
    }

    public override void Clear()
    {
        base.Clear();
        Channel = null;
        Target = null;
        Path = null;
        From = To = default;
        HasFrom = ThereAndBack = unscaled = started = false;
        Delay = Seconds = 0;
        Easing = Easing.Linear;
        Plays = played = 0;
        Update = null;
        Completion = default;
    }

    public void Advance()
    {
        if (!CanRun() || !WorkClock.Runs(unscaled)) return;
        if (Target is IEngineObject { Exists: false })
        {
            End();
            return;
        }
        var now = WorkClock.Now(unscaled);
        if (!started)
        {
            if (now - begin < Delay - Rounding) return;
            started = true;
            begin += Delay;
            if (!FindStart()) return;
        }
        var passed = now - begin;
        var atEnd = passed >= Seconds - Rounding;
        if (!Show(atEnd ? 1 : passed <= Rounding ? 0 : (float)(passed / Seconds)) || Ended || !atEnd) return;

        if (++played >= Plays && Plays != Endless)
        {
            End();
            Completion.Invoke(Where);
            return;
        }
        // The time by which a frame went past the end counts for the next play, unless it is longer than a play.
        begin = passed < 2 * Seconds ? begin + Seconds : now;
    }

    /// <summary>It has missed this frame's pass. What fades in would be drawn in full once before it begins.</summary>
    public void FadeAhead()
    {
        if (Channel != TweenChannel.Alpha || !HasFrom || Delay > 0 || !CanRun() || !WorkClock.Runs(unscaled)) return;
        if (Target is IEngineObject { Exists: true }) Channel.Write(Target, From);
    }

    private bool FindStart()
    {
        if (Channel == null) return true;
        if (Target == null)
        {
            End();
            Log.Error($"A tween of {Channel.Name} finds nothing on the object that it can change", Where);
            return false;
        }
        if (!HasFrom && Path == null) From = Channel.Read(Target);
        return true;
    }

    /// <summary>False when a handler failed, which ends the tween.</summary>
    private bool Show(float share)
    {
        if (Channel == null && Update == null) return true;
        if (ThereAndBack && played % 2 == 1) share = 1 - share;
        var way = Easing.Apply(share);
        try
        {
            // The end values are exact, because handlers compare with them.
            if (Path != null) Channel!.Write(Target!, TweenChannel.Of(Path.At(way)));
            else if (Channel != null) Channel.Write(Target!, way == 1 ? To : way == 0 ? From : From + (To - From) * way);
            if (!Ended) Update?.Invoke(way);
            return true;
        }
        catch (Exception e)
        {
            End();
            Log.Exception(e, Where);
            return false;
        }
    }
}
