using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Engine;

/// <summary>The parts of the engine that work in every frame, in their order.</summary>
public static class EngineSystems
{
    private static readonly List<EngineSystem> all =
    [
        new InputSystem(),
        new AssetLoads(),
        new InterfaceSystem(),
        new GroundSystem(), // overlaps are reported before routines that wait for a physics step continue
        WorkSystem.Instance,
        new SoundSystem(),
        new DrawingSystem(),
        new StorageSystem(),
    ];

    /// <summary>For the host program, which adds its window and sound to the frame here.</summary>
    public static void Add(EngineSystem system) => all.Add(system);

    /// <summary>Cancels routines, tweens and delayed calls of a whole tree.</summary>
    public static void EndWork(SceneObject tree)
    {
        foreach (var s in all) s.EndWork(tree);
    }

    internal static void Run(Action<EngineSystem> part)
    {
        foreach (var system in all)
        {
            try { part(system); }
            catch (Exception e) { Log.Exception(e); }
        }
    }

    internal static void ObjectSwitchedOff(SceneObject o)
    {
        foreach (var s in all) s.ObjectSwitchedOff(o);
    }

    internal static void ObjectDestroyed(SceneObject o)
    {
        foreach (var s in all) s.ObjectDestroyed(o);
    }
}
