namespace Quellmarch.Toolbox;

/// <summary>Only names sound groups; other classes load them.</summary>
public sealed class AudioLoaderObjectScript : Component
{
    public List<Template> dynamicAudioCreators = [];
}
