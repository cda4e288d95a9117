using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>A lamp on the button for each level of its action.</summary>
[Requires(typeof(MenuButtonBehaviour))]
public sealed class QuickMenuButtonUpgradesBehaviour : Component
{
    private const float Depth = -1; // in front of the button

    [NameOf("sprite")] public string[] spritesLevelOff =
        ["quickmenu_deploy_0041", "quickmenu_deploy_0043", "quickmenu_deploy_0045", "quickmenu_deploy_0047", "quickmenu_deploy_0049"];

    [NameOf("sprite")] public string[] spritesLevelOn =
        ["quickmenu_deploy_0040", "quickmenu_deploy_0042", "quickmenu_deploy_0044", "quickmenu_deploy_0046", "quickmenu_deploy_0048"];

    public int maxLevels = 5;

    private QuickMenuActionBehaviour quickMenuAction = null!;
    private Sprite[] upgradesSprites = [];

    protected override void OnCreate()
    {
        upgradesSprites = new Sprite[maxLevels];
        for (var i = 0; i < maxLevels; i++)
        {
            var pip = new SceneObject($"{Object.Name}_upgrade_{i}", Object) { Layer = Object.Layer };
            pip.Transform.LocalPosition = new(0, 0, Depth);
            upgradesSprites[i] = pip.Add<Sprite>();
        }
    }

    protected override void OnStart() => quickMenuAction = Get<MenuButtonBehaviour>()!.Action;

    protected override void OnLateFrame()
    {
        var levels = quickMenuAction.IsLocked() ? 0 : quickMenuAction.GetMaxUpgradeLevel();
        for (var i = 0; i < upgradesSprites.Length; i++)
        {
            var pip = upgradesSprites[i];
            pip.Visible = i < levels;
            if (!pip.Visible) continue;
            var name = (i < quickMenuAction.GetCurrentUpgradeLevel() ? spritesLevelOn : spritesLevelOff)[i];
            if (SpriteCache.Instance.TryGetSprite(name, out var sprite)) pip.SetSprite(sprite);
        }
    }
}
