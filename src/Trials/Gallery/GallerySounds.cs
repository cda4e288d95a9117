using Quellmarch.Engine.Sound;
using Quellmarch.Engine.Text;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>A named sound or song on a page.</summary>
internal sealed record GallerySound(string Name, string Kind, int Takes, bool IsSong);

/// <summary>The names of one page's sounds. A click or the left and right arrows play one. Looping sounds are stopped the same way.</summary>
internal sealed class GallerySounds : Component
{
    private const float LineHeight = 26, ColumnWidth = 340, Margin = 14;

    private static readonly Color silent = Color.FromHex(0xD8DCE8), heard = Color.FromHex(0xFFD040);

    private readonly List<TextMesh> lines = [];
    private IReadOnlyList<GallerySound> sounds = [];
    private Voice? voice;
    private int chosen = -1;

    /// <summary>The area on the screen, relative to the camera.</summary>
    [NotAuthored] public Rect Area;

    private int Rows => Math.Max(1, (int)((Area.Height - 2 * Margin) / LineHeight));

    /// <summary>Creates a page for each set of sounds in the scene, and one for the songs of each playlist.</summary>
    public static IEnumerable<GalleryPage> Pages()
    {
        var sets = new List<SoundGroups>();
        SceneObject.FindAll(sets);
        foreach (var set in sets.GroupBy(set => set.Object.Name))
            yield return new GalleryPage(set.Key, [], IsOneFigure: false)
            {
                Sounds = [.. set.SelectMany(s => s.groups).Select(group => new GallerySound(group.name, group.bus, group.takes.Count, IsSong: false))],
            };
        foreach (var playlist in PlaylistController.Instance!.playlists)
            yield return new GalleryPage(playlist.name, [], IsOneFigure: false)
            {
                Sounds = [.. playlist.songs.Select(song => new GallerySound(song.name, playlist.name, 1, IsSong: true))],
            };
    }

    public void Show(GalleryPage page)
    {
        sounds = page.Sounds;
        chosen = -1;
        Music.Stop();
        while (lines.Count < sounds.Count) lines.Add(AddLine(lines.Count));
        for (var i = 0; i < lines.Count; i++) lines[i].Object.SetActive(i < sounds.Count);
    }

    /// <summary>True if there is a sound's name at this point.</summary>
    public bool Click(Vector2 point)
    {
        if (sounds.Count == 0 || !Area.Contains(point)) return false;
        var which = (int)((point.X - Area.X - Margin) / ColumnWidth) * Rows + (int)((Area.Top - Margin - point.Y) / LineHeight);
        if (which < 0 || which >= sounds.Count) return false;
        Play(which);
        return true;
    }

    protected override void OnFrame()
    {
        if (sounds.Count == 0) return;
        if (Input.Pressed(Key.RightArrow)) Play((chosen + 1) % sounds.Count);
        if (Input.Pressed(Key.LeftArrow)) Play((Math.Max(chosen, 0) + sounds.Count - 1) % sounds.Count);
        if (Input.Pressed(Key.Return) && chosen >= 0) Play(chosen);
    }

    protected override void OnLateFrame()
    {
        for (var i = 0; i < sounds.Count; i++)
        {
            var sound = sounds[i];
            lines[i].Color = IsHeard(i) ? heard : silent;
            lines[i].Text = $"{(i == chosen ? "> " : "")}{sound.Name}   {sound.Kind}{(sound.Takes > 1 ? $" x{sound.Takes}" : "")}";
        }
    }

    private bool IsHeard(int which) =>
        which == chosen && (sounds[which].IsSong ? Music.CurrentSong == sounds[which].Name : voice is { IsPlaying: true });

    private void Play(int which)
    {
        var wasHeard = IsHeard(which);
        chosen = which;
        if (voice is { Loops: true }) voice.Stop();
        var last = voice;
        voice = null; // it may already be playing a different sound
        if (sounds[which].IsSong)
        {
            if (wasHeard) Music.Stop();
            else
            {
                Music.Start(sounds[which].Kind);
                Music.PlaySong(sounds[which].Name);
            }
        }
        else if (!wasHeard || last is { Loops: false }) voice = SoundMixer.Play(sounds[which].Name);
    }

    private TextMesh AddLine(int i)
    {
        var line = new SceneObject("sound", Object).Add<TextMesh>();
        line.Style = new TextStyle { Size = 14, Outline = 1.5f, Align = TextAlign.Left, Wraps = false };
        line.Transform.LocalPosition = new Vector3(Area.X + Margin + i / Rows * ColumnWidth, Area.Top - Margin - (i % Rows + 0.5f) * LineHeight, -2);
        return line;
    }
}
