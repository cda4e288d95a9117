namespace Quellmarch.Presentation;

/// <summary>The additional sound groups of a stage.</summary>
public sealed class AudioConfigurationData
{
    public Template?[] soundGroups = [];
}

/// <summary>The audio configuration of a stage.</summary>
public sealed class AudioConfigurationDataAsset : DataAsset
{
    public AudioConfigurationData audioConfiguration = new();
}
