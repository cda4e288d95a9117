using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>A hero who comes back some time after he fell.</summary>
internal sealed class HeroTrial : Component
{
    public Template hero = null!;
    public HeroConfigurationData look = new();

    /// <summary>Seconds.</summary>
    public float pause = 8;

    private HeroPortraitUIScript portrait = null!; // from the start on

    public HealthBehaviour Health { get; private set; } = null!;

    protected override void OnStart()
    {
        portrait = GameObjectExtensions.Find<HeroPortraitUIScript>(UniqueGameObjects.MAIN_HERO_PORTRAIT_ID)!;
        Come();
    }

    private void Come()
    {
        var body = hero.Instantiate();
        body.Transform.Place(Transform.Position);
        Health = body.Get<HealthBehaviour>()!;
        Health.EventDeath.Add(_ => Work.Call(Object, pause, Come));
        portrait.SetHero(body, look);
        portrait.OnHeroRespawned();
    }
}
