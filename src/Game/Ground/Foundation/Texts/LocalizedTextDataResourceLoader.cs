using Quellmarch.Engine.Content;
using Quellmarch.Engine.Text;

namespace Quellmarch.Foundation;

/// <summary>Loads the font of a language when a text first needs it.</summary>
public sealed class LocalizedTextDataResourceLoader(LocalizedTextData textData) : ResourceLoader<LocalizedTextData>
{
    private const string Extension = ".ttf";

    public LocalizedTextData Load(Resource<LocalizedTextData> resource)
    {
        textData.font ??= Fonts.Find(textData.fontResourcePath)
            ?? Fonts.Load(System.IO.Path.Combine(GameFolders.Content, textData.fontResourcePath + Extension));
        return textData;
    }

    public void Unload(Resource<LocalizedTextData> resource)
    {
        if (textData.font != null) Fonts.Unload(textData.font);
        textData.font = null;
    }
}
