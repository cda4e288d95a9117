using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>The lamp of an action that can be switched on and off.</summary>
[Requires(typeof(MenuButtonBehaviour))]
public sealed class QuickMenuButtonActivatedBehaviour : Component
{
    public Sprite activatedSprite = null!;

    private QuickMenuActionBehaviour quickMenuAction = null!;
    private SpriteHandle activatedEnabledSprite, activatedDisabledSprite;

    protected override void OnCreate()
    {
        activatedEnabledSprite = SpriteCache.Instance.GetSprite("quickmenu_deploy_0050");
        activatedDisabledSprite = SpriteCache.Instance.GetSprite("quickmenu_deploy_0051");
    }

    protected override void OnStart() => quickMenuAction = Get<MenuButtonBehaviour>()!.Action;

    protected override void OnLateFrame()
    {
        activatedSprite.Visible = quickMenuAction.HasActivation() && !quickMenuAction.IsLocked();
        if (activatedSprite.Visible) activatedSprite.SetSprite(quickMenuAction.IsActivationEnabled() ? activatedEnabledSprite : activatedDisabledSprite);
    }
}
