namespace Quellmarch.Settings;

/// <summary>A component that reads its numbers from the settings, both when its object is created and each time it is taken from a pool.</summary>
public interface IConfigurationReceiver : IEngineObject
{
    void OnConfiguration(Configuration configuration);
}

/// <summary>Provides a configuration that isn't in the settings tree.</summary>
public interface IConfigurationDelegate : IEngineObject
{
    Configuration? GetConfiguration();
}

/// <summary>Passes a configuration to the components that need it.</summary>
public interface Configurator
{
    void Configure(Configuration configuration);
}

/// <summary>
/// Passes a configuration to every receiver on an object and, optionally, everything below it. If one fails, the others still receive
/// it.
/// </summary>
public sealed class ConfiguratorEngineMessage(SceneObject _gameObject, bool _includeChildren) : Configurator
{
    public void Configure(Configuration configuration) => Configure(_gameObject, configuration);

    private void Configure(SceneObject o, Configuration configuration)
    {
        for (var i = 0; i < o.Components.Count; i++)
            if (o.Components[i] is IConfigurationReceiver receiver)
                Deliver(o.Components[i], receiver, configuration);
        if (!_includeChildren) return;
        for (var i = 0; i < o.Transform.ChildCount; i++) Configure(o.Transform.Child(i).Object, configuration);
    }

    private static void Deliver(Component component, IConfigurationReceiver receiver, Configuration configuration)
    {
        try
        {
            receiver.OnConfiguration(configuration);
        }
        catch (Exception e)
        {
            Log.Error("Failed to configure", component);
            Log.Exception(e, component);
        }
    }
}
