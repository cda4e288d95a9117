using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Developers' scenes that are built in code: <c>./play --scene pictures</c>.</summary>
public static class TestScenes
{
    public const string Empty = "empty";

    public static void Register()
    {
        Scenes.Register(Empty, static () => new SceneObject("WorldCamera").Add<Camera>()); // for comparison with other scenes
        Scenes.Register("pictures", PicturesScene.Build);
        Scenes.Register("gallery", GalleryScene.Build);
        Scenes.Register("interface", InterfaceScene.Build);
        Scenes.Register(PoolsScene.Name, PoolsScene.Build);
        Scenes.Register(ProgressScene.Name, ProgressScene.Build);
        Scenes.Register(SkeletonsScene.Name, SkeletonsScene.Build);
        Scenes.Register(TextsScene.Name, TextsScene.Build);
        Scenes.Register(TrialsMenu.Name, TrialsMenu.Build);
    }
}
