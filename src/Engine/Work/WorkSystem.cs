namespace Quellmarch.Engine;

internal enum WaitStage { Frame, Physics, FrameEnd }

/// <summary>Runs routines, tweens and delayed calls. Whatever starts while they run joins the next pass.</summary>
internal sealed class WorkSystem : EngineSystem
{
    public static readonly WorkSystem Instance = new();

    private readonly WorkList<Routine> routines = new();
    private readonly WorkList<TweenItem> tweens = new();
    private int lastId, lastInPass; // of all items, and of those that the last pass over the tweens found

    /// <summary>The number of the current or last pass over the routines.</summary>
    public long Pass { get; private set; }

    public int TweenCount
    {
        get
        {
            var count = 0;
            for (var i = 0; i < tweens.Count; i++)
                if (!tweens[i].Ended) count++;
            return count;
        }
    }

    public int Start(Component owner, IEnumerator<Wait> steps)
    {
        if (!owner.Object.ActiveInScene)
        {
            Log.Warning("A routine can't start on an object that is switched off", owner);
            return 0;
        }
        var routine = routines.Add(++lastId, owner.Object, owner);
        var id = routine.Id;
        routine.Start(steps);
        return id;
    }

    public TweenItem Tween(SceneObject? o, Component? component, float seconds)
    {
        var item = tweens.Add(++lastId, o, component);
        item.Unscaled = false;
        item.Seconds = seconds;
        return item;
    }

    public WorkItem? Find(int id) => (WorkItem?)tweens.Find(id) ?? routines.Find(id);

    public void CancelTweens(bool runCompletions)
    {
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
        {
            var item = tweens[i];
            if (item.Ended) continue;
            var (completion, where) = (item.Completion, item.Where);
            item.End();
            if (runCompletions) completion.Invoke(where);
        }
    }

    /// <summary>Notes that another routine waits for this one. False if it has already ended.</summary>
    public bool Await(int id)
    {
        var routine = routines.Find(id);
        if (routine == null) return Find(id) != null;
        routine.IsAwaited = true;
        return true;
    }

    public void ResumeThoseWaitingFor(int id)
    {
        var count = routines.Count;
        for (var i = 0; i < count; i++)
            if (routines[i].IsWaitingFor(id)) routines[i].Resume();
    }

    // ---- in the frame

    public override void Reset()
    {
        for (var i = 0; i < routines.Count; i++) routines[i].End();
        CancelTweens(runCompletions: false);
        routines.Sweep();
        tweens.Sweep();
        WorkClock.Reset();
    }

    public override void BeginFrame() => WorkClock.BeginFrame();

    public override void AfterPhysicsStep() => RunRoutines(WaitStage.Physics);

    public override void Work()
    {
        RunRoutines(WaitStage.Frame);
        var count = tweens.Count;
        lastInPass = lastId;
        for (var i = 0; i < count; i++) tweens[i].Advance();
        tweens.Sweep();
    }

    public override void Settled()
    {
        for (var i = tweens.Count - 1; i >= 0 && tweens[i].Id > lastInPass; i--) tweens[i].FadeAhead();
    }

    public override void FrameEnd() => RunRoutines(WaitStage.FrameEnd);

    public override void ObjectSwitchedOff(SceneObject o) => EndAll<Routine>(o);

    public override void ObjectDestroyed(SceneObject o) => EndAll<WorkItem>(o);

    public override void EndWork(SceneObject tree)
    {
        EndAll<WorkItem>(tree);
        for (var i = 0; i < tree.Transform.ChildCount; i++) EndWork(tree.Transform.Child(i).Object);
    }

    /// <summary>Ends the object's work of one kind. That may end or start more work, so the search starts over each time.</summary>
    public static void EndAll<T>(SceneObject o) where T : WorkItem
    {
        for (var item = o.Work; item != null;)
        {
            if (item is not T)
            {
                item = item.NextOfObject;
                continue;
            }
            item.End();
            item = o.Work;
        }
    }

    private void RunRoutines(WaitStage stage)
    {
        Pass++;
        var count = routines.Count;
        for (var i = 0; i < count; i++)
            if (routines[i].IsDue(stage)) routines[i].Resume();
        routines.Sweep();
    }
}
