using System.Text;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>
/// Shows how much memory each scene's textures use, and warns of textures that are loaded twice. It stays until it is switched off.
/// </summary>
internal sealed class TextureMemoryDebugger : Component
{
    private const float AfterStart = 1, AfterChange = 0.1f; // seconds
    private const int InKilobytes = 1024, InMegabytes = 1024 * 1024, MaxDuplicatedTexturesLog = 15;

    private readonly List<TextureInstance> textureInstances = [];
    private Label text = null!, toastText = null!;
    private Image toast = null!;

    /// <summary>Parts of names. Textures with such names may be loaded more than once.</summary>
    public List<string> IgnoreTextureNames { get; } = [];

    public string Text => text.Text;

    /// <summary>The text of the warning; null if there is none.</summary>
    public string? Toast => toast.Object.ActiveSelf ? toastText.Text : null;

    public static void Toggle()
    {
        if (SceneObject.FindFirst<TextureMemoryDebugger>() is { } shown) shown.Object.Destroy();
        else Widgets.Canvas("~TextureMemory", order: 440).Object.Add<TextureMemoryDebugger>();
    }

    public IEnumerator<Wait> CalculateTextureMemory(float delay)
    {
        text.Text = "Calculating memory...";
        yield return Wait.Seconds(delay);
        Measure(Texture.Loaded);
    }

    public void Measure(IReadOnlyCollection<Texture> textures)
    {
        textureInstances.Clear();
        var total = 0L;
        foreach (var texture in textures)
        {
            var size = MemoryUtils.CalculateTextureSizeBytes(texture);
            Log.Info($"{texture.Name}: {size / InKilobytes}KB");
            AddTextureInstance(texture.Name);
            total += size;
        }
        text.Text = $"Textures: {textures.Count}, Memory: {total / InKilobytes}KB ~ {total / InMegabytes}MB.";
        WarnOfDuplicates();
    }

    public void AddTextureInstance(string name)
    {
        var known = textureInstances.Find(instance => instance.name == name);
        if (known == null) textureInstances.Add(known = new TextureInstance(name));
        known.instanceCount++;
    }

    public void ShowToast(string message)
    {
        toastText.Text = message;
        toast.Object.SetActive(true);
    }

    public void HideToast() => toast.Object.SetActive(false);

    protected override void OnCreate()
    {
        var line = Widgets.Panel(this, "", 0, 0, 0, 0);
        line.Rect.Pin(new Vector2(0.5f, 0), new Vector2(0, 6), new Vector2(470, 46));
        text = Widgets.Paragraph(line, "", 15, -40, 0, 350, 24);
        text.Style.Anchor = TextAnchor.Middle;
        Widgets.Button(line, "Again", Tone.Blue, 185, 0, 80, 32).Clicked.Add(() => Begin(AfterChange));

        toast = Widgets.Panel(this, "", 0, 0, 0, 0);
        toast.Rect.Pin(new Vector2(0.5f, 0), new Vector2(0, 58), new Vector2(470, 380));
        toastText = Widgets.Paragraph(toast, "", 14, 0, 20, 430, 320);
        Widgets.Button(toast, "Close", Tone.Grey, 0, -160, 100, 32).Clicked.Add(HideToast);
    }

    protected override void OnStart()
    {
        Scenes.Loaded.Add(MeasureScene);
        Begin(AfterStart);
        Object.KeepAcrossScenes();
        HideToast();
    }

    protected override void OnDestroy() => Scenes.Loaded.Remove(MeasureScene);

    private void MeasureScene(string scene) => Begin(AfterChange);

    private void Begin(float delay) => Work.Start(this, CalculateTextureMemory(delay));

    private void WarnOfDuplicates()
    {
        var (message, listed) = (new StringBuilder("Duplicated texture detected:"), 0);
        foreach (var instance in textureInstances)
        {
            var (name, count) = (instance.name, instance.instanceCount);
            if (listed > MaxDuplicatedTexturesLog) break;
            if (count == 1 || name.Length == 0 || IgnoreTextureNames.Exists(name.Contains)) continue;
            message.AppendLine().Append($"{name} ({count})");
            Log.Info($"{name} ({count})");
            listed++;
        }
        if (listed > 0) ShowToast(message.ToString());
        else HideToast();
    }

    private sealed class TextureInstance(string name)
    {
        public readonly string name = name;
        public int instanceCount;
    }
}
