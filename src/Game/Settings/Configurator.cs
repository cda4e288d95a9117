using Quellmarch.Engine;

namespace Quellmarch.Settings;

/// <summary>A component that takes its numbers from the settings, when its object is made and at every take from a pool.</summary>
public interface IConfigurationReceiver : IEngineObject
{
    void OnConfiguration(Configuration configuration);
}

/// <summary>Supplies a configuration that doesn't come from the settings tree.</summary>
public interface IConfigurationDelegate : IEngineObject
{
    Configuration? GetConfiguration();
}

/// <summary>How a configuration reaches those who need it.</summary>
public interface Configurator
{
    void Configure(Configuration configuration);
}

/// <summary>Hands a configuration to every receiver of an object, and of all below it if asked. One that fails doesn't stop the others.</summary>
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
