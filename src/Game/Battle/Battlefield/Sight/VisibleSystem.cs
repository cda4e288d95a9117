using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>
/// Hides everything that the selected player doesn't see, and knows what the world camera shows. Each scene has one, created when it
/// is first needed.
/// </summary>
[Order(Order)] // after everything has moved
public sealed class VisibleSystem : Component
{
    public const string visibleSystemTagName = "VisibleSystem";

    internal const int Order = 1000;

    private readonly List<VisibleComponent> visibles = [];
    private Camera? worldCamera;
    private FogOfWarMultipleVisionScript? fogOfWar;

    public static VisibleSystem GetVisibleSystem()
    {
        var home = SceneObject.FindByTag(visibleSystemTagName);
        if (home == null) home = new SceneObject("~" + visibleSystemTagName) { Tag = visibleSystemTagName };
        return home.AddComponentIfNotExist<VisibleSystem>();
    }

    public void AddVisible(VisibleComponent visible) => visibles.Add(visible);

    public void RemoveVisible(VisibleComponent visible) => visibles.Remove(visible);

    /// <summary>Whether any part of the box at this position is on the screen. Without a world camera, this is always true.</summary>
    public bool InsideWorldCamera(Vector2 position, Bounds bounds)
    {
        if (worldCamera == null) worldCamera = UniqueGameObjects.GetWorldCamera();
        return worldCamera == null || worldCamera.IsRelativeInsideScreen(position, bounds);
    }

    protected override void OnStart() => fogOfWar = UniqueGameObjects.GetFogOfWar();

    protected override void OnPhysicsStep()
    {
        var system = VisionSystemScript.Instance;
        if (system == null) return;
        system.LookAround();
        if (fogOfWar == null) return;
        if (worldCamera == null) worldCamera = UniqueGameObjects.GetWorldCamera();
        var player = fogOfWar.GetSelectedPlayer();
        var vision = system.GetPlayerVision(player);
        foreach (var visible in visibles) visible.Check(player, vision, worldCamera);
    }
}
