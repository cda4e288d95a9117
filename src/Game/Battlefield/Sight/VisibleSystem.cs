using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>Knows what lies inside the view of the world's camera. There is one in each scene, made when it is first needed.</summary>
public class VisibleSystem : Component
{
    public const string visibleSystemTagName = "VisibleSystem";

    private Camera? _worldCamera;

    public static VisibleSystem GetVisibleSystem()
    {
        var home = SceneObject.FindByTag(visibleSystemTagName);
        if (home == null) home = new SceneObject("~" + visibleSystemTagName) { Tag = visibleSystemTagName };
        return home.AddComponentIfNotExist<VisibleSystem>();
    }

    /// <summary>Whether any of the box, placed at the position, is on the screen. A scene without that camera shows everything.</summary>
    public bool InsideWorldCamera(Vector2 position, Bounds bounds)
    {
        if (_worldCamera == null) _worldCamera = UniqueGameObjects.GetWorldCamera();
        return _worldCamera == null || _worldCamera.IsRelativeInsideScreen(position, bounds);
    }
}
