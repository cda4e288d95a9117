using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Explodes when its unit dies, and then shows the wreck.</summary>
public sealed class ExplodeWhenDeadBehaviour : Component
{
    /// <summary>The sprite of the wreck, from the same sheet.</summary>
    [NameOf("sprite")] public string explodeSpriteName = "";

    public Template explosionTemplate = null!;

    // If content sets none, the one on the object is used.
    public HealthBehaviour? health;
    public Sprite? sprite;

    // The local positions of the explosion and of the wreck's sprite.
    public Vector3 explosionOffset;
    public Vector3 explodeSpriteOffset;

    protected override void OnStart()
    {
        if (health == null) health = Get<HealthBehaviour>();
        if (sprite == null) sprite = Get<Sprite>();
        if (health != null) health.EventDeath.Add(Explode);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(Explode);
    }

    private void Explode(HealthBehaviour dead)
    {
        explosionTemplate.Instantiate(Object).Transform.LocalPosition = explosionOffset;
        if (sprite == null) return;
        if (!sprite.SetSprite(explodeSpriteName)) Log.Error($"The sheet has no sprite {explodeSpriteName} for the wreck", this);
        sprite.Transform.LocalPosition = explodeSpriteOffset;
    }
}
