using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Sheets;
using SkiaSharp;
using Clip = Quellmarch.Workshop.Pictures.Clip;

namespace Quellmarch.Game.Tests.Presentation;

/// <summary>The game's loaders can read what the workshop writes, from drawn pictures to playing clips.</summary>
public sealed class SpriteLoadingTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("packs").FullName;
    private readonly List<string> logged = [];
    private readonly string[] textFolders = [.. Assets.TextFolders];

    public SpriteLoadingTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = false;
        Log.Written.Add(Hear);
        Assets.PackFolder = folder;
        Assets.TextFolders.Clear();
        Assets.TextFolders.Add(folder);
        Directory.CreateDirectory(System.IO.Path.Combine(folder, AssetBundlesNames.IngameAssetsBundle));
    }

    public void Dispose()
    {
        Log.Written.Remove(Hear);
        Assets.PackFolder = GameFolders.Packs;
        Assets.TextFolders.Clear();
        Assets.TextFolders.AddRange(textFolders);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_scene_loads_its_sheets_and_clips_and_loads_them_again()
    {
        MakeSheet("soldiers", "walk_", 3);
        MakeSheet("more", "extra_", 1);
        Write("sheets/all", SheetListMaker.Make(["soldiers"]));
        Write("clips/all", ClipListMaker.Make([new Clip("walk", ["walk_0003", "walk_0002", "walk_0001"], 30, ClipWrap.Once, [new ClipEvent(2, "step")])]));

        var manager = AddSources("sheets/all", "clips/all").Add<SpriteResourceManager>();
        manager.Get<SpriteSheetDataBehaviour>()!.LoadSpritesheet("more");
        manager.Get<SpriteSheetDataBehaviour>()!.LoadSpritesheet("more");
        manager.Reload();

        Assert.Empty(logged);
        Assert.Equal(4, SpriteCache.Instance.sprites.Count);
        var clip = SpriteCache.Instance.GetAnimation("walk");
        Assert.Equal(["walk_0003", "walk_0002", "walk_0001"], clip.Frames.Select(f => f.Sprite.GetSpriteDefinition().Name));
        Assert.Equal(2 / 30f, clip.GetEventTime("step"));

        // A square of 10 units whose lower left corner is at the ground point, with two pixels per unit.
        var sprite = new SceneObject("soldier").Add<Sprite>();
        sprite.SetSprite(SpriteCache.Instance.GetSprite("walk_0001"));
        Assert.Equal(new Bounds(new Vector3(5, 5, 0), new Vector3(10, 10, 0)), sprite.LocalBounds);

        manager.Object.DestroyNow();
        Assert.Empty(SpriteCache.Instance.sprites);
    }

    [Fact]
    public void Only_what_a_scene_leads_to_is_read_and_a_surprise_is_told()
    {
        MakeSheet("shots", "shot_", 1);
        MakeSheet("soldiers", "walk_", 1);
        MakeSheet("more", "extra_", 1);
        Write("sheets/all", SheetListMaker.Make(["shots", "soldiers", "more"]));
        var shot = Template.Build("shot", o => o.Add<NamedSpriteComponent>().spriteName = "shot_0001");
        var soldier = Template.Build("soldier", o => o.Add<Thrower>().thrown = [new() { template = shot }]);
        new SceneObject("barracks").Add<Thrower>().thrown = [new() { template = soldier }];

        AddSources("sheets/all").Add<SpriteResourceManager>();
        Assert.Equal(["shot_0001"], Expected());

        SpriteCache.Instance.IsPrepared = true;
        SpriteCache.Instance.GetSprite("shot_0001");
        Assert.Empty(logged);
        SpriteCache.Instance.GetSprite("extra_0001");
        Assert.Contains("extra_0001", Assert.Single(logged));
        Assert.Equal(["extra_0001", "shot_0001"], Expected());

        static IEnumerable<string> Expected() =>
            SpriteCache.Instance.sprites.Where(sprite => sprite.Value.Spritesheet!.Texture.IsExpected).Select(sprite => sprite.Key).Order();
    }

    [Fact]
    public void A_damaged_texture_is_named_and_takes_no_other_sheet_along()
    {
        MakeSheet("soldiers", "walk_", 1);
        MakeSheet("more", "extra_", 1);
        var damaged = System.IO.Path.Combine(folder, AssetBundlesNames.IngameAssetsBundle, "soldiers-hd" + PixelFile.Extension);
        File.WriteAllBytes(damaged, File.ReadAllBytes(damaged)[..^1]);
        Write("sheets/all", SheetListMaker.Make(["soldiers", "more"]));
        AddSources("sheets/all").Add<SpriteResourceManager>();

        Assert.Contains(damaged, logged[0]);
        Assert.Equal(["extra_0001", "walk_0001"], SpriteCache.Instance.sprites.Keys.Order());
    }

    [Fact]
    public void An_inactive_source_is_left_out_and_a_second_manager_adds()
    {
        MakeSheet("soldiers", "walk_", 1);
        MakeSheet("more", "extra_", 1);
        Write("sheets/soldiers", SheetListMaker.Make(["soldiers"]));
        Write("sheets/more", SheetListMaker.Make(["more"]));
        AddSources("sheets/soldiers").Add<SpriteResourceManager>();

        var added = Template.Build("added", o =>
        {
            o.Add<SpriteSheetDataBehaviour>().spritesheetListPlist = "sheets/more";
            var manager = o.Add<SpriteResourceManager>();
            manager.childrenResourceManager = manager.loadFromChildren = true;
        }).Instantiate();
        added.Get<SpriteResourceManager>()!.Reload();
        Assert.Equal(["extra_0001", "walk_0001"], SpriteCache.Instance.sprites.Keys.Order());

        added.SetActive(false);
        SceneObject.FindFirst<SpriteResourceManager>()!.Reload();
        Assert.Equal(["walk_0001"], SpriteCache.Instance.sprites.Keys);
        Assert.Empty(logged);
    }

    [Fact]
    public void Lists_that_include_each_other_are_refused_by_name()
    {
        const string includes = "<plist><dict><key>includes</key><dict><key>{0}</key><string/></dict><key>animations</key><dict/></dict></plist>";
        Write("a", string.Format(includes, "b"));
        Write("b", string.Format(includes, "a"));

        Assert.Contains("a > b > a", Assert.Throws<ListCycleException>(() => new SpritesheetLoader().Initialize(null, "a")).Message);
        Assert.Contains("a > b > a", Assert.Throws<ListCycleException>(() => new AnimationLoader().LoadAnimationPList("a")).Message);
    }

    [Fact]
    public void A_missing_frame_repeats_the_one_before_and_a_wrong_trigger_keeps_the_others()
    {
        MakeSheet("soldiers", "walk_", 2);
        Write("sheets/all", SheetListMaker.Make(["soldiers"]));
        Write("clips/all", """
            <plist><dict><key>includes</key><dict/><key>animations</key><dict><key>walk</key><dict>
              <key>prefix</key><string>walk_</string><key>fromIndex</key><integer>1</integer><key>toIndex</key><integer>3</integer>
              <key>wrapMode</key><string>Once</string>
              <key>triggers</key><dict>
                <key>0</key><dict><key>eventInfo</key><string>go</string><key>eventInt</key><integer>1</integer><key>eventFloat</key><float>0.5</float></dict>
                <key>9</key><dict/>
              </dict>
            </dict></dict></dict></plist>
            """);

        AddSources("sheets/all", "clips/all").Add<SpriteResourceManager>();

        var clip = SpriteCache.Instance.GetAnimation("walk");
        Assert.Equal([0, 1, 1], clip.Frames.Select(f => f.Sprite.SpriteIndex));
        Assert.Equal(("go", 1, 0.5f), (clip.Frames[0].EventInfo, clip.Frames[0].EventInt, clip.Frames[0].EventFloat));
        Assert.Equal(2, logged.Count);
        Assert.EndsWith("with name: walk_0003", logged[0]);
        Assert.StartsWith("AnimationLoader: Error while loading triggers for walk with cantFrames: 3", logged[1]);
    }

    [Fact]
    public void A_list_with_an_error_fails_and_names_itself()
    {
        Write("none", "<plist><dict><key>animations</key><dict/></dict></plist>");
        Write("mode", "<plist><dict><key>includes</key><dict/><key>animations</key><dict><key>x</key><dict><key>prefix</key><string>x</string><key>fromIndex</key><integer>1</integer><key>toIndex</key><integer>1</integer><key>wrapMode</key><string>once</string></dict></dict></dict></plist>");

        foreach (var list in new[] { "none", "mode" })
            Assert.Equal("Failed to load animation while parsing plist " + list,
                Assert.Throws<InvalidOperationException>(() => new AnimationLoader().LoadAnimationPList(list)).Message);
        Assert.Equal("SpritesheetLoader: Could not load plist with spritesheets: nowhere",
            Assert.Throws<InvalidOperationException>(() => new SpritesheetLoader().Initialize(null, "nowhere")).Message);
    }

    private void Hear(LogEntry entry)
    {
        if (entry.Level != LogLevel.Info) logged.Add(entry.Message);
    }

    private static SceneObject AddSources(string sheets, params string[] clips) => Template.Build("sources", o =>
    {
        o.Add<SpriteSheetDataBehaviour>().spritesheetListPlist = sheets;
        o.Add<AnimationsDataBehaviour>().animationsPlists = [.. clips];
    }).Instantiate();

    private void MakeSheet(string name, string prefix, int count)
    {
        using var paint = new SKPaint();
        var pictures = Enumerable.Range(1, count).Select(i => new Picture(name, $"{prefix}{i:D4}", 40, 40, canvas =>
        {
            canvas.ClipRect(new SKRect(0, -10, 10, 0));
            canvas.Clear(new SKColor((byte)i, (byte)name.Length, 0));
        }));
        SheetMaker.Make(name, pictures.ToList(), file => System.IO.Path.Combine(folder, AssetBundlesNames.IngameAssetsBundle, file));
    }

    private void Write(string path, string text)
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(System.IO.Path.Combine(folder, path))!);
        File.WriteAllText(System.IO.Path.Combine(folder, path + ".plist"), text);
    }
}

public sealed class Thrower : Component
{
    public List<Thrown> thrown = [];

    public struct Thrown
    {
        public Template template;
    }
}
