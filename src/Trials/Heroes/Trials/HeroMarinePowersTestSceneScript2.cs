using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>The powers of a hero, charged or uncharged.</summary>
internal sealed class HeroMarinePowersTestSceneScript2 : Component
{
    public SceneObject heroMarine = null!;

    private readonly List<InvokeHeroPowerScript> heroPowers = [];

    protected override void OnStart()
    {
        PoolManager.poolingEnabled = false;
        heroMarine.GetAll(heroPowers);
        var keys = TrialKeys.Of(this);
        keys.Pressed(Key.Alpha1, "his first power", () => heroPowers[0].InvokeSpecial(Vector2.Zero));
        keys.Pressed(Key.Alpha2, "his second power", () => heroPowers[1].InvokeSpecial(Vector2.Zero));
    }
}
