using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>How dangerous a mode is, in signs of which one more lights for each level.</summary>
public sealed class AlternativeModeThreatLevel : Component
{
    public List<SceneObject> images = [];

    /// <summary>Instead of them for a mode that is still closed.</summary>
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
