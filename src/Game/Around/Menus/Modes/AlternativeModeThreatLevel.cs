namespace Quellmarch.Menus;

/// <summary>Displays the threat level of a mode as a row of icons, with one more lit for each level.</summary>
public sealed class AlternativeModeThreatLevel : Component
{
    public List<SceneObject> images = [];

    /// <summary>Replaces them while the mode is locked.</summary>
    public SceneObject? lockedContainer;
    public SceneObject unlockedContainer = null!;

    public void SetLocked(bool isLocked)
    {
        unlockedContainer.SetActive(!isLocked);
        if (lockedContainer != null) lockedContainer.SetActive(isLocked);
    }

    public void SetThreatLevel(int level)
    {
        for (var i = 0; i < images.Count; i++) images[i].SetActive(i < level);
    }
}
