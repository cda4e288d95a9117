using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Game.Tests.Foundation;

public sealed class ResourceTests : IDisposable
{
    public ResourceTests() => GameLoop.Reset();

    public void Dispose() => Localization.ConfigureLocale(Localization.DefaultLocale);

    [Fact]
    public void A_localized_resource_keeps_only_the_one_of_the_language_loaded()
    {
        var (plain, own) = (new CountingLoader("all"), new CountingLoader("xb"));
        var resource = new LocalizedResource<string>(new LoadableResource<string>(plain));
        resource.AddOverride("xb", new LoadableResource<string>(own));

        Localization.ConfigureLocale(new Locale("xb"));
        Assert.Equal(("xb", "xb"), (resource.Get(), resource.Get()));
        Localization.ConfigureLocale(new Locale("xa"));
        Assert.Equal((1, 0), (own.Loads, own.Unloads));
        Assert.Equal("all", resource.Get());
        Assert.Equal((1, 1, 1, 0), (own.Loads, own.Unloads, plain.Loads, plain.Unloads));
        resource.Unload();
        resource.Get();
        Assert.Equal((1, 1, 2, 1), (own.Loads, own.Unloads, plain.Loads, plain.Unloads));
    }

    [Fact]
    public void The_manager_outlives_its_scene_and_knows_resources_by_id_and_type()
    {
        var manager = ResourcesManagerProvider.GetResourcesManager();
        manager.AddResource("answer", new MemoryResource<int>(42));
        Assert.Equal((42, null, null), (manager.GetResource<int>("answer")!.Get(), manager.GetResource<string>("answer"), manager.GetResource<int>("question")));
        Assert.NotNull(manager.GetResource<LocalizedTextData>("title_font"));

        Scenes.Register("empty", () => { });
        Scenes.Load("empty");
        GameLoop.Run(2);
        Assert.Same(manager, ResourcesManagerProvider.GetResourcesManager());
        ResourcesManagerProvider.DestroyResourcesManager();
        Assert.Null(ResourcesManagerProvider.GetResourcesManager().GetResource<int>("answer"));
    }

    private sealed class CountingLoader(string value) : ResourceLoader<string>
    {
        public int Loads, Unloads;

        public string Load(Resource<string> resource)
        {
            Loads++;
            return value;
        }

        public void Unload(Resource<string> resource) => Unloads++;
    }
}
