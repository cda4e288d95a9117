using System.Globalization;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Lays sprites that are numbered over each other.</summary>
internal sealed class AnimationByLayersTestConfigureChildScript : Component
{
    public int layers;

    /// <summary>What their names begin with; four digits follow.</summary>
    public string spriteNameBase = "army_deploy_platform_";

    protected override void OnCreate()
    {
        for (var i = 0; i < layers; i++) CreateNewLayer(i);
    }

    private void CreateNewLayer(int index)
    {
        var name = spriteNameBase + (index + 1).ToString("0000", CultureInfo.InvariantCulture);
        new SceneObject($"{Object.Name}_Layer_{index}", Object).Add<Sprite>().SetSprite(SpriteCache.Instance.GetSprite(name));
    }
}
