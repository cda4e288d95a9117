namespace Quellmarch.Engine;

/// <summary>A running routine.</summary>
internal sealed class Routine : WorkItem
{
    private const double Rounding = 1e-4;

    private IEnumerator<Wait>? steps;
    private Wait wait;
    private bool running;

    // When the current wait began: in frames, physics steps and passes over the routines.
    private long frame, step, pass;
    private double due;

    /// <summary>Another routine continues when this one ends.</summary>
    public bool IsAwaited;

    public void Start(IEnumerator<Wait> steps)
    {
        this.steps = steps;
        Resume();
    }

    public override void Clear()
    {
        base.Clear();
        steps = null;
        wait = default;
        IsAwaited = false;
    }

    public bool IsWaitingFor(int routine) => CanRun() && wait.Kind == WaitKind.Routine && wait.RoutineId == routine;

    public bool IsDue(WaitStage stage)
    {
        if (running || WorkSystem.Instance.Pass == pass || !CanRun()) return false;
        if (wait.Kind == WaitKind.FrameEnd) return stage == WaitStage.FrameEnd;
        if (wait.Kind == WaitKind.Physics) return stage == WaitStage.Physics && Time.Step > step;
        if (stage != WaitStage.Frame || Time.Frame <= frame) return false;
        return wait.Kind switch
        {
            WaitKind.Seconds => WorkClock.Runs(unscaledTime: false) && WorkClock.Now(unscaledTime: false) >= due - Rounding,
            WaitKind.RealSeconds => WorkClock.Now(unscaledTime: true) >= due - Rounding,
            WaitKind.Until => Ask() == true,
            WaitKind.While => Ask() == false,
            WaitKind.Load => ((ILoading)wait.Subject!).IsDone,
            WaitKind.Routine => !Work.IsRunning(wait.RoutineId),
            _ => true,
        };
    }

    /// <summary>Runs the next part, up to its next wait.</summary>
    public void Resume()
    {
        running = true;
        var isOver = false;
        try
        {
            // There is no need to wait for a routine that ended during its start.
            do
            {
                isOver = !steps!.MoveNext();
                if (isOver) End();
                else wait = steps.Current;
            }
            while (!Ended && wait.Kind == WaitKind.Routine && !WorkSystem.Instance.Await(wait.RoutineId));
            BeginWait();
        }
        catch (Exception e)
        {
            End();
            Log.Exception(e, Where);
        }
        finally
        {
            running = false;
            if (Ended) Finish();
        }
        // If a routine was canceled, the one that waits for it finds out when routines run next, because its own object may be
        // disappearing too.
        if (isOver && IsAwaited) WorkSystem.Instance.ResumeThoseWaitingFor(Id);
    }

    protected override void OnEnd()
    {
        // A routine that ends itself may first finish its current part.
        if (!running) Finish();
    }

    private void BeginWait()
    {
        (frame, step, pass) = (Time.Frame, Time.Step, WorkSystem.Instance.Pass);
        if (wait.Kind is WaitKind.Seconds or WaitKind.RealSeconds)
            due = WorkClock.Now(wait.Kind == WaitKind.RealSeconds) + wait.Amount;
    }

    private bool? Ask()
    {
        try { return ((Func<bool>)wait.Subject!)(); }
        catch (Exception e)
        {
            End();
            Log.Exception(e, Where);
            return null;
        }
    }

    // Disposing the steps runs their "finally" blocks.
    private void Finish()
    {
        try { steps?.Dispose(); }
        catch (Exception e) { Log.Exception(e, Where); }
        steps = null;
    }
}
