namespace Quellmarch.Menus;

/// <summary>Shows objects permanently.</summary>
public sealed class LevelSelectionFeatureObjectsActivateDelegate : LevelSelectionFeatureActionDelegate
{
    public List<SceneObject> objectsToActivate = [];

    public override void PlayInit() => SetActive(true);

    public override void PlayShow(Action completed)
    {
        SetActive(true);
        completed();
    }

    public override void PlayHide(bool animate) => SetActive(false);

    private void SetActive(bool active)
    {
        foreach (var one in objectsToActivate) one.SetActive(active);
    }
}
