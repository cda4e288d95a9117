using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Provides powers, whatever the player owns.</summary>
internal sealed class PowersTrial : Component
{
    public List<Power> powers = [];

    protected override void OnStart() => UniqueGameObjects.GetPowersUI()!.Configure([.. powers]);
}
