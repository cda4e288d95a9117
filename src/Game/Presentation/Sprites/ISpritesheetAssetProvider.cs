using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Provides the texture and the text of a sprite sheet.</summary>
public interface ISpritesheetAssetProvider
{
    Texture? GetTexture(string folder, string fileName);

    TextAsset? GetSpritesheetDefinition(string folder, string fileName);
}
