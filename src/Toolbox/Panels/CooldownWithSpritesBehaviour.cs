using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>A stack of sprites that light up one after the other. The last one lights up when the cooldown is over.</summary>
public sealed class CooldownWithSpritesBehaviour : Component
{
    /// <summary>The beginning of the sprites' names. It is followed by a number with four digits.</summary>
    public string cooldownSpritePrefixName = "";

    // The first and the last number.
    public int cooldownSpriteStart;
    public int cooldownSpriteEnd;

    private readonly List<Sprite> cooldownSprites = [];
    private Accumulator? cooldown;

    public void SetCooldown(Accumulator cooldown) => this.cooldown = cooldown;

    protected override void OnStart()
    {
        for (var i = cooldownSpriteStart; i <= cooldownSpriteEnd; i++)
        {
            var item = new SceneObject($"CooldownItem_{cooldownSprites.Count + 1}") { Layer = Object.Layer };
            item.Transform.SetParent(Transform, keepWorld: false);
            var sprite = item.Add<Sprite>();
            sprite.SetSprite(SpriteCache.Instance.GetSprite($"{cooldownSpritePrefixName}{i:0000}"));
            sprite.Visible = false;
            cooldownSprites.Add(sprite);
        }
    }

    protected override void OnPhysicsStep()
    {
        if (cooldown == null) return;
        for (var i = 0; i < cooldownSprites.Count; i++) cooldownSprites[i].Visible = cooldown.GetAlpha() * cooldownSprites.Count >= i + 1;
    }
}
