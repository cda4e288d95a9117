using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Gives the sheet loader a sheet's texture and its text.</summary>
public interface ISpritesheetAssetProvider
{
    Texture? GetTexture(string folder, string fileName);

    TextAsset? GetSpritesheetDefinition(string folder, string fileName);
}
