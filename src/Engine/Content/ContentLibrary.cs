namespace Quellmarch.Engine.Content;

/// <summary>
/// The scenes, templates and data assets of one content folder. Each file is read when it is first needed; mistakes are reported,
/// and the rest is still loaded.
/// </summary>
internal sealed class ContentLibrary
{
    private readonly string folder;
    private readonly Action<ContentProblem> report;
    private readonly ContentFiles templateFiles, dataFiles, sceneFiles;
    private readonly Dictionary<string, ObjectEntry?> entries = [];
    private readonly Dictionary<string, Template> templates = [];
    private readonly Dictionary<string, ContentNode?> records = [];
    private readonly Dictionary<string, DataAsset?> data = [];

    /// <param name="rules">For a content check, which also asks questions that would take too long in the game.</param>
    public ContentLibrary(string folder, Action<ContentProblem> report, ContentRules? rules = null)
    {
        this.folder = folder;
        this.report = report;
        Rules = rules;
        templateFiles = new ContentFiles(folder, "templates");
        dataFiles = new ContentFiles(folder, "data");
        sceneFiles = new ContentFiles(folder, "scenes");
    }

    public ContentRules? Rules { get; }

    public bool IsCheck => Rules != null;

    public IEnumerable<string> TemplateNames => templateFiles.Names;
    public IEnumerable<string> DataNames => dataFiles.Names;
    public IEnumerable<string> SceneNames => sceneFiles.Names;

    public bool HasScene(string name) => sceneFiles.Find(name) != null;

    /// <summary>How many problems have been reported.</summary>
    public int Problems { get; private set; }

    public void Report(ContentProblem problem)
    {
        Problems++;
        report(problem);
    }

    /// <summary>Finds a template by its path, or by the last part of the path if that is unique.</summary>
    public Template? Template(string name)
    {
        if (templateFiles.Find(name) is not { } path) return null;
        if (!templates.TryGetValue(path, out var template)) templates[path] = template = new Template(() => BuildTemplate(path));
        return template;
    }

    /// <summary>Whether a template has such a component. True for templates that can't be read, which are reported anyway.</summary>
    public bool Carries(string template, Type component) => templateFiles.Find(template) is not { } path || Entry(path) is not { } entry
        || entry.Components.Exists(own => component.IsAssignableFrom(ContentTypes.Find(own.Type, typeof(Component))));

    public string WhyNoTemplate(string name) => templateFiles.WhyNot(name);

    public TextAsset? Text(string path) => Assets.LoadText(path);

    /// <summary>The data asset of that name, if it is of that type.</summary>
    public object? Data(string name, Type type)
    {
        if (dataFiles.Find(name) is not { } path) return null;
        if (!data.TryGetValue(path, out var asset)) asset = LoadData(path);
        return type.IsInstanceOfType(asset) ? asset : null;
    }

    /// <summary>The description that an object extends. Null if it can't be read, which is reported.</summary>
    public ObjectEntry? Entry(ContentNode name, string extending)
    {
        var path = name.Kind == NodeKind.Text ? templateFiles.Find(name.Text) : null;
        var problem = path == null ? templateFiles.WhyNot(name.Text)
            : entries.TryGetValue(path, out var known) && known == null ? $"{name} can't be extended: it is damaged or extends this one" : null;
        if (problem == null) return Entry(path!);
        Report(name.Problem(extending, "extends", problem));
        return null;
    }

    public TreeBuilder? Scene(string name, out List<ObjectEntry> trees)
    {
        trees = [];
        if (sceneFiles.Find(name) is not { } path || Read("scenes", path) is not { } root) return null;
        if (root.Kind != NodeKind.List) Report(root.Problem("", "", "a scene is a list of objects"));
        var reader = new EntryReader(this);
        foreach (var item in root.Items) trees.Add(reader.Read(item, null, item.TextOf("extends")?.Split('/')[^1] ?? "", levels: 1));
        return new TreeBuilder(this, [root.File, .. AddParts(path, trees, reader)]);
    }

    /// <summary>
    /// Adds what other files say about a scene. If they describe a tree with the same
    /// name as one of the scene's, the two are merged.
    /// </summary>
    private List<string> AddParts(string scene, List<ObjectEntry> trees, EntryReader reader)
    {
        var files = new List<string>();
        foreach (var (kind, translate) in SceneParts.Kinds)
        {
            if (ReadPart(scene) is not { } part) continue;
            files.Add(part.File);
            foreach (var item in translate(part, ReadPart, report).Items)
            {
                var known = trees.FindIndex(t => t.Name == item.TextOf("name"));
                if (known < 0) trees.Add(reader.Read(item, null, "", levels: 1));
                else trees[known] = reader.Read(item, trees[known], "", levels: 1);
            }

            ContentNode? ReadPart(string name) => File.Exists(Path.Combine(folder, kind, name + ".json")) ? Read(kind, name) : null;
        }
        return files;
    }

    private ObjectEntry? Entry(string path)
    {
        if (entries.TryGetValue(path, out var entry)) return entry;
        entries[path] = null; // until it is read, so that files that extend each other are noticed
        if (Read("templates", path) is { } node) entries[path] = entry = new EntryReader(this).Read(node, null, path[(path.LastIndexOf('/') + 1)..], levels: 0, path);
        return entry;
    }

    // A damaged file still gives an object, so that the game can continue without the missing parts.
    private SceneObject BuildTemplate(string path)
    {
        var entry = Entry(path);
        if (entry == null) return new SceneObject(path, null, enter: false);
        return new TreeBuilder(this, [$"templates/{path}.json"], entry.IsAbstract).Build(entry);
    }

    private DataAsset? LoadData(string path)
    {
        data[path] = null;
        if (Record(path) is not { } record) return null;
        var name = path[(path.LastIndexOf('/') + 1)..];
        if (record.TextOf("type") is not { } typeName || ContentTypes.Find(typeName, typeof(DataAsset)) is not { } type)
        {
            Report(record.Problem(name, "type", $"there is no data asset class \"{record.TextOf("type")}\""));
            return null;
        }
        var asset = (DataAsset)Copiers.Make(type);
        asset.Name = name;
        data[path] = asset; // before its fields are read, which may refer back to it
        new FieldReader(this).Fill(asset, record, new FieldPlace(name, "", null, null), isEntry: true);
        try { asset.FinishLoading(); }
        catch (Exception e) { Report(record.Problem(name, "", $"loading failed: {e.Message}")); }
        return asset;
    }

    private ContentNode? Record(string path)
    {
        if (records.TryGetValue(path, out var record)) return record;
        records[path] = null;
        record = Read("data", path);
        if (record?["extends"] is { } extends)
        {
            var basePath = dataFiles.Find(extends.Text);
            var inherited = basePath == null ? null : Record(basePath);
            if (inherited == null)
                Report(extends.Problem(path, "extends", $"{extends} can't be extended: it is missing, damaged or extends this one"));
            else record = ContentNode.Join(inherited, record);
        }
        return records[path] = record;
    }

    private ContentNode? Read(string kind, string path)
    {
        var file = $"{kind}/{path}.json";
        try { return ContentReader.Read(file, File.ReadAllBytes(Path.Combine(folder, file)), report); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Report(new ContentProblem(file, 0, "", "", e.Message));
            return null;
        }
    }
}
