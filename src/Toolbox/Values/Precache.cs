namespace Quellmarch.Toolbox;

/// <summary>
/// Windows that are open when a scene starts, so that they are completely created before they are needed. They close after the first
/// frame.
/// </summary>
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
