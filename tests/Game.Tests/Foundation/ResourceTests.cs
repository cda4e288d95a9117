using Quellmarch.Engine.Content;
using Quellmarch.Toolbox;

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
        Assert.Equal((42, null, null),
            (manager.GetResource<int>("answer")!.Get(), manager.GetResource<string>("answer"), manager.GetResource<int>("question")));
        Assert.NotNull(manager.GetResource<LocalizedTextData>("title_font"));

        Scenes.Register("empty", () => { });
        Scenes.Load("empty");
        GameLoop.Run(2);
        Assert.Same(manager, ResourcesManagerProvider.GetResourcesManager());
        ResourcesManagerProvider.DestroyResourcesManager();
        Assert.Null(ResourcesManagerProvider.GetResourcesManager().GetResource<int>("answer"));
    }

    [Theory]
    [InlineData(null, "", 0)]
    [InlineData("{ \"id\": \"beta\" }", "beta", 0)]
    [InlineData("{ \"id\": ", "", 1)]
    public void The_edition_is_optional(string? file, string id, int complaints)
    {
        var folder = System.IO.Directory.CreateTempSubdirectory().FullName;
        List<string> folders = [.. Assets.TextFolders];
        List<string> errors = [];
        void Hear(LogEntry entry)
        {
            if (entry.Level == LogLevel.Error) errors.Add(entry.Message);
        }
        Log.ErrorsAreFatal = false;
        Log.Written.Add(Hear);
        Assets.TextFolders.Clear();
        Assets.TextFolders.Add(folder);
        try
        {
            if (file != null) System.IO.File.WriteAllText(System.IO.Path.Combine(folder, "activeBuildFlavor.json"), file);
            Assert.Equal(id, Edition(complaints, file));
            Assert.Equal(complaints, errors.Count(e => e.Contains("activeBuildFlavor.json")));
        }
        finally
        {
            Log.Written.Remove(Hear);
            Assets.TextFolders.Clear();
            Assets.TextFolders.AddRange(folders);
            System.IO.Directory.Delete(folder, recursive: true);
        }
    }

    // The manager only reads once for each type.
    private static string Edition(int complaints, string? file) =>
        file == null ? BuildFlavorManager<Missing>.CurrentBuildFlavor.id
        : complaints > 0 ? BuildFlavorManager<Damaged>.CurrentBuildFlavor.id : BuildFlavorManager<Whole>.CurrentBuildFlavor.id;

    private sealed class Missing : BuildFlavor;

    private sealed class Damaged : BuildFlavor;

    private sealed class Whole : BuildFlavor;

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
