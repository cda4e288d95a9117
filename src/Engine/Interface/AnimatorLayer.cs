namespace Quellmarch.Engine.Interface;

/// <summary>Plays the states of one layer, one at a time.</summary>
internal sealed class AnimatorLayer(StateAnimator animator, int number)
{
    private readonly List<AnimatorTrack> tracks = [];
    private readonly List<AnimatedObject> targets = []; // one for each track
    private int nextCall;
    private int run; // counts the starts, because a call may start a different state

    public int Number => number;
    public AnimatorState? State { get; private set; }

    /// <summary>Seconds into the state.</summary>
    public float Time { get; private set; }

    public bool IsFinished { get; private set; }

    public void Play(AnimatorState state, float from)
    {
        run++;
        SortCalls(state.Calls);
        (State, Time, IsFinished, nextCall) = (state, from, false, 0);
        while (nextCall < state.Calls.Count && state.Calls[nextCall].Time < from) nextCall++;

        tracks.Clear();
        targets.Clear();
        Motions.AddTracks(state, tracks);
        tracks.AddRange(state.Tracks);
        foreach (var track in tracks) targets.Add(animator.AtRest(track.Target != null ? track.Target : animator.Object));
        foreach (var target in targets) target.TakeRest();
        ShowPose();
    }

    public void Stop()
    {
        run++;
        State = null;
    }

    public void Advance(float seconds)
    {
        if (State is not { } state || IsFinished) return;
        var started = run;
        var to = Time + seconds;
        while (state.Loops && state.Length > 0 && to >= state.Length)
        {
            if (!RaiseUntil(state, state.Length, started)) return;
            to -= state.Length;
            nextCall = 0;
        }

        Time = Math.Min(to, state.Length);
        ShowPose();
        if (!RaiseUntil(state, Time, started) || state.Loops || to < state.Length) return;

        IsFinished = true;
        animator.Completed.Raise(animator, state.Name);
        if (run == started && state.Next != "") animator.Play(state.Next);
    }

    /// <summary>False when a call has ended this run of the state.</summary>
    private bool RaiseUntil(AnimatorState state, float time, int started)
    {
        while (run == started && nextCall < state.Calls.Count && state.Calls[nextCall].Time <= time)
        {
            var call = state.Calls[nextCall++];
            try { call.Run(); }
            catch (Exception e) { Log.Exception(e, animator); }
        }

        return run == started;
    }

    /// <summary>Sorts by time; equal ones keep their order.</summary>
    private static void SortCalls(List<AnimatorCall> calls)
    {
        for (var i = 1; i < calls.Count; i++)
            for (var at = i; at > 0 && calls[at].Time < calls[at - 1].Time; at--)
                (calls[at], calls[at - 1]) = (calls[at - 1], calls[at]);
    }

    private void ShowPose()
    {
        for (var i = 0; i < tracks.Count; i++)
            if (tracks[i].Keys.Count > 0) targets[i].Set(tracks[i].Property, ValueAt(tracks[i].Keys, Time));
    }

    private static float ValueAt(List<AnimatorKey> keys, float time)
    {
        var i = 0;
        while (i < keys.Count && keys[i].Time <= time) i++;
        if (i == 0) return keys[0].Value;
        if (i == keys.Count) return keys[^1].Value;
        var (from, to) = (keys[i - 1], keys[i]);
        return from.Value + (to.Value - from.Value) * to.Easing.Apply((time - from.Time) / (to.Time - from.Time));
    }
}
