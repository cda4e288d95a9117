using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.App;

/// <summary>A planet in the sky looks different once all of its stages are won.</summary>
[Requires(typeof(NamedSpriteComponent))]
public sealed class WonPlanetPicture : Component
{
    public Planet planet;
    [NameOf("sprite")] public string wonSprite = "";

    protected override void OnStart()
    {
        if (GameManager.GetInstance().GetStagesManager().GetPlanetInfo(planet).IsWon) Get<NamedSpriteComponent>()!.SetSpriteWithName(wonSprite);
    }
}
