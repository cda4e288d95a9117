using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Allows messages to the player from now on. Nothing is displayed, so it never calls back.</summary>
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
