using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>1 and 2 use the powers of a hero, charged or not.</summary>
internal sealed class HeroMarinePowersTestSceneScript2 : Component
{
    public SceneObject heroMarine = null!;

    private readonly List<InvokeHeroPowerScript> heroPowers = [];

    protected override void OnStart()
    {
        PoolManager.poolingEnabled = false;
        heroMarine.GetAll(heroPowers);
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.Alpha1)) heroPowers[0].InvokeSpecial(Vector2.Zero);
        if (Input.Pressed(Key.Alpha2)) heroPowers[1].InvokeSpecial(Vector2.Zero);
    }
}
