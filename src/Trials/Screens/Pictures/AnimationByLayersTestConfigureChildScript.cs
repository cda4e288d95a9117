using System.Globalization;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Stacks numbered sprites on top of each other.</summary>
internal sealed class AnimationByLayersTestConfigureChildScript : Component
{
    public int layers;

    /// <summary>The beginning of their names. It is followed by four digits.</summary>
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
