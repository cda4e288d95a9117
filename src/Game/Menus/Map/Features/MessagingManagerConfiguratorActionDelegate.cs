using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Lets messages reach the player from now on. There is nothing to see of it, so it never tells that it was seen.</summary>
public sealed class MessagingManagerConfiguratorActionDelegate : LevelSelectionFeatureActionDelegate
{
    public override bool Reports => false;

    public override void PlayInit() { }

    public override void PlayShow(Action completed)
    {
        var messaging = GameManager.GetInstance().MessagingManager;
        if (!messaging.IsConfigured()) messaging.Configure();
    }

    public override void PlayHide(bool animate) { }
}
