namespace Quellmarch.Engine;

/// <summary>
/// Creates objects, switches them on and off, and destroys them. An exception only ends the callback that raised it; a component
/// whose <c>OnCreate</c> failed is disabled.
/// </summary>
internal static class Lifecycle
{
    private static readonly List<SceneObject> doomedObjects = [];
    private static readonly List<Component> doomedComponents = [];

    // ---- joining the scene

    /// <summary>Adds finished trees to the running scene. All of them exist before the first callback runs.</summary>
    public static void Enter(List<SceneObject> trees)
    {
        foreach (var tree in trees) Register(tree);
        var batch = CreationBatch.Begin();
        foreach (var tree in trees) batch.Collect(tree);
        batch.Run();
    }

    public static void Enter(SceneObject tree)
    {
        Register(tree);
        if (tree.ComponentCount == 0 && tree.Transform.ChildCount == 0) return;
        var batch = CreationBatch.Begin();
        batch.Collect(tree);
        batch.Run();
    }

    public static Component Join(SceneObject o, Component component)
    {
        if (o.Gone) throw new InvalidOperationException($"{component.GetType().Name} can't be added to {o.Name}, which is destroyed");
        o.Attach(component);
        if (!o.ActiveInScene) return component;
        if (o.Batch != null)
        {
            o.Batch.JoinLate(component);
            return component;
        }
        Create(component);
        Assemble(component);
        GoLive(component);
        return component;
    }

    // ---- the callbacks

    public static void Create(Component c)
    {
        if (c.Created || c.Gone || !c.Object.ActiveInScene) return;
        c.Created = true;
        try { c.CallCreate(); }
        catch (Exception e)
        {
            c.Enabled = false;
            Log.Exception(e, c);
        }
    }

    public static void Assemble(Component c)
    {
        if (!c.Created || c.Assembled || c.Gone) return;
        c.Assembled = true;
        try { c.CallAssembled(); }
        catch (Exception e) { Log.Exception(e, c); }
    }

    public static void GoLive(Component c)
    {
        if (c.Live || !c.Assembled || !c.IsActiveAndEnabled || c.Object.Doomed) return;
        c.Live = true;
        c.Life++;
        if (c.Type.HasStart && !c.Started) Steps.AwaitStart(c);
        Steps.Add(c);
        if (c.Type.HasLiveHooks) c.WentLive();
        if (c.Type.HasEnable) TellEnabled(c);
    }

    public static void GoDown(Component c)
    {
        if (!c.Live) return;
        c.Live = false;
        c.Life++;
        if (c.Type.HasLiveHooks) c.WentDown();
        if (c.Type.HasDisable) TellDisabled(c);
    }

    private static void TellEnabled(Component c)
    {
        try { c.CallEnable(); }
        catch (Exception e) { Log.Exception(e, c); }
    }

    private static void TellDisabled(Component c)
    {
        try { c.CallDisable(); }
        catch (Exception e) { Log.Exception(e, c); }
    }

    // ---- switching

    public static void EnabledChanged(Component c)
    {
        if (!c.Enabled) GoDown(c);
        else if (c.Object.ActiveInScene) GoLive(c);
    }

    public static void ActiveChanged(SceneObject o)
    {
        var parent = o.Transform.Parent;
        var active = o.ActiveSelf && (ReferenceEquals(parent, null) || parent.Object.ActiveInScene);
        if (active == o.ActiveInScene) return;
        if (active)
        {
            SwitchOn(o);
            var batch = CreationBatch.Begin();
            batch.Collect(o);
            batch.Run();
        }
        else
        {
            SwitchOff(o);
            TellDisabled(o);
        }
    }

    public static void ParentChanged(SceneObject o)
    {
        var parent = o.Transform.Parent;
        var inScene = ReferenceEquals(parent, null) ? o.InScene : parent.Object.InScene;
        if (inScene && !o.InScene) Enter(o);
        else if (o.InScene) ActiveChanged(o);
    }

    // ---- destruction

    public static void Destroy(SceneObject o)
    {
        if (o.Gone || o.Doomed) return;
        if (!o.InScene)
        {
            DestroyNow(o);
            return;
        }
        Doom(o);
        doomedObjects.Add(o);
    }

    public static void Destroy(Component c)
    {
        if (c.Gone) return;
        c.Life++; // no further steps
        doomedComponents.Add(c);
    }

    public static void DestroyNow(SceneObject o)
    {
        if (o.Gone) return;
        if (o.InScene)
        {
            SwitchOff(o);
            TellDisabled(o);
        }
        o.Transform.Leave();
        End(o);
    }

    public static void DestroyNow(Component c)
    {
        if (c.Gone) return;
        GoDown(c);
        End(c);
        c.Object.Detach(c);
    }

    /// <summary>Ends everything that was destroyed in this frame, and everything that this destroys in turn.</summary>
    public static void EndDoomed()
    {
        for (var i = 0; i < doomedComponents.Count; i++) DestroyNow(doomedComponents[i]);
        doomedComponents.Clear();
        for (var i = 0; i < doomedObjects.Count; i++) DestroyNow(doomedObjects[i]);
        doomedObjects.Clear();
    }

    private static void Register(SceneObject o)
    {
        var parent = o.Transform.Parent;
        o.InScene = true;
        o.ActiveInScene = o.ActiveSelf && (ReferenceEquals(parent, null) || parent.Object.ActiveInScene);
        if (o.ActiveInScene) TellSwitchedOn(o);
        SceneIndex.Enter(o);
        for (var i = 0; i < o.Transform.ChildCount; i++) Register(o.Transform.Child(i).Object);
    }

    private static void SwitchOn(SceneObject o)
    {
        o.ActiveInScene = true;
        TellSwitchedOn(o);
        for (var i = 0; i < o.Transform.ChildCount; i++)
        {
            var child = o.Transform.Child(i).Object;
            if (child.ActiveSelf) SwitchOn(child);
        }
    }

    private static void TellSwitchedOn(SceneObject o)
    {
        o.Transform.SwitchedOn();
        if (o.MadeFrom != null && Template.SwitchedOn.Count > 0) Template.SwitchedOn.Raise(o);
    }

    private static void SwitchOff(SceneObject o)
    {
        if (!o.ActiveInScene) return;
        o.ActiveInScene = false;
        for (var i = 0; i < o.Transform.ChildCount; i++) SwitchOff(o.Transform.Child(i).Object);
    }

    private static void TellDisabled(SceneObject o)
    {
        for (var i = 0; i < o.ComponentCount; i++) GoDown(o.ComponentAt(i));
        EngineSystems.ObjectSwitchedOff(o);
        for (var i = 0; i < o.Transform.ChildCount; i++) TellDisabled(o.Transform.Child(i).Object);
    }

    private static void Doom(SceneObject o)
    {
        o.Doomed = true;
        for (var i = 0; i < o.ComponentCount; i++) o.ComponentAt(i).Life++;
        for (var i = 0; i < o.Transform.ChildCount; i++) Doom(o.Transform.Child(i).Object);
    }

    private static void End(SceneObject o)
    {
        for (var i = 0; i < o.ComponentCount; i++) End(o.ComponentAt(i));
        for (var i = 0; i < o.Transform.ChildCount; i++) End(o.Transform.Child(i).Object);
        if (o.InScene)
        {
            EngineSystems.ObjectDestroyed(o);
            SceneIndex.Leave(o);
        }
        o.InScene = false;
        o.MarkGone();
    }

    private static void End(Component c)
    {
        if (c.Gone) return;
        if (c.Created)
        {
            try { c.CallDestroy(); }
            catch (Exception e) { Log.Exception(e, c); }
        }
        c.MarkGone();
    }
}
