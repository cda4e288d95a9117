using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Shows a sprite named by content.</summary>
public class NamedSpriteComponent : Component, Poolable
{
    public Sprite? sprite;
    [NameOf("sprite")] public string spriteName = "";

    public virtual void OnSpawned()
    {
        if (sprite != null) SetSprite();
    }

    public virtual void OnPooled() { }

    public virtual void SetSprite()
    {
        try
        {
            sprite!.SetSprite(SpriteCache.Instance.GetSprite(spriteName));
        }
        catch (Exception e)
        {
            Log.Error($"NamedSpriteComponent: Couldn`t Load SpriteHandle named {spriteName} for object {Object.Name} on start - ex{e}", this);
        }
    }

    public void ForceSetSprite() => SetSprite();

    /// <summary>If null, the sprite with the current name is shown again.</summary>
    public void SetSpriteWithName(string? spriteName)
    {
        if (spriteName != null) this.spriteName = spriteName;
        SetSprite();
    }

    protected override void OnCreate()
    {
        if (sprite == null) sprite = Get<Sprite>();
        if (sprite != null) SetSprite();
    }
}
