using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>Windows that stand open in a scene so that all of them is made before somebody needs it. They close after the first frame.</summary>
public sealed class Precache : Component
{
    public List<SceneObject> windowsToClose = [];

    protected override void OnStart() => Work.Start(this, Close());

    private IEnumerator<Wait> Close()
    {
        yield return Wait.Frame;
        foreach (var window in windowsToClose) window.SetActive(false);
    }
}
