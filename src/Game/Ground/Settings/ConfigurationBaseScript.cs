namespace Quellmarch.Settings;

/// <summary>Configures its object when the whole tree has been created, and again each time it is taken from a pool.</summary>
public abstract class ConfigurationBaseScript : Component, Poolable
{
    private Configurator? configurator;

    public virtual void OnSpawned() => Configure();

    public virtual void OnPooled() { }

    public abstract Configuration? GetConfiguration();

    public void Configure() => Configure(GetConfiguration());

    public void Configure(Configuration? configuration)
    {
        if (configuration == null) return;
        configurator ??= new ConfiguratorEngineMessage(Object, _includeChildren: false);
        configurator.Configure(configuration);
    }

    protected override void OnAssembled() => Configure();
}
