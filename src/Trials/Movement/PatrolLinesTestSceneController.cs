using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>An enemy follows a closed line, so it never reaches an end.</summary>
internal sealed class PatrolLinesTestSceneController : BaseTestSceneScript
{
    public SceneObject enemy = null!;
    public int path, subpath;

    protected override void OnStart()
    {
        base.OnStart();
        var line = UniqueGameObjects.GetWorld()!.GetPath(path)!.GetSubpath(subpath);
        enemy.Get<FollowPathBehaviour>()!.SetNavigator(new SubpathNavigator(line, path));
    }
}
