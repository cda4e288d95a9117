using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.App;

/// <summary>Shows the name of its comic when the player has seen it.</summary>
public sealed class ComicsSelectorButton : Component
{
    public Button button = null!;
    public LocalizedUITextScript text = null!;
    [NameOf("text")] public string lockedString = "COMICS_VIEWER_LOCKED", unlockedString = "COMICS_VIEWER_COMIC1";

    public void SetLocked(bool locked)
    {
        button.Interactable = !locked;
        text.SetLocalizedKey(locked ? lockedString : unlockedString);
    }
}
