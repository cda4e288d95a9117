using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Keeps the numbers that its object had when it was created.</summary>
internal sealed class Specimen : Component, IConfigurationReceiver
{
    public Configuration? Numbers { get; private set; }

    public void OnConfiguration(Configuration configuration) => Numbers = configuration;
}
