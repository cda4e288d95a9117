using Quellmarch.Engine.Sprites;
using Quellmarch.Engine.Text;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>The units that were last created, side by side. Each has the numbers that applied when it was created.</summary>
internal sealed class Parade(Entries entries, EntryPictures pictures, Rect area)
{
    private const int Room = 5, MostLines = 3;
    private const float GroundHeight = 26, TallestPicture = 84, LargestScale = 1.5f;

    private static readonly Template specimens = Template.Build("Specimen", o =>
    {
        o.Add<GameSettingsConfigurationScript>();
        o.Add<Specimen>();
    });

    private readonly Queue<SceneObject> standing = [];
    private int spawned;

    public void Spawn(string entry)
    {
        if (standing.Count == Room) standing.Dequeue().Destroy();
        specimens.Get<GameSettingsConfigurationScript>()!.ConfigurationKey = entry;
        var unit = specimens.Instantiate();
        standing.Enqueue(unit);
        unit.Name = $"Specimen {entry}";
        unit.Transform.Place(new Vector3(area.X + (spawned++ % Room + 0.5f) * area.Width / Room, area.Y + GroundHeight, 0));
        AddSign(unit, entry, Dress(unit, entry));
    }

    /// <summary>Returns the unit's height.</summary>
    private float Dress(SceneObject unit, string entry)
    {
        var sprite = unit.Add<Sprite>();
        sprite.Handle = pictures.Whole(entry);
        if (pictures.IdleClip(entry) is { } clip) unit.Add<SpriteAnimator>().Play(clip);
        if (!sprite.Handle.IsSet) return 0;
        sprite.Scale = Vector3.One * Math.Min(LargestScale, TallestPicture / sprite.WorldBounds.Height);
        return sprite.WorldBounds.Top - unit.Transform.Position.Y;
    }

    private void AddSign(SceneObject unit, string entry, float height)
    {
        var changed = entries.ValuesOf(entry, unit.Get<Specimen>()!.Numbers!).Where(value => value.IsChanged && value.Text != "").ToList();
        var sign = new SceneObject("Sign", unit).Add<TextMesh>();
        sign.Transform.LocalPosition = new Vector3(0, height + 6, -1);
        sign.Style = new TextStyle { Size = 13, Outline = 1.75f, Anchor = TextAnchor.Bottom, Wraps = false };
        sign.Text = changed.Count == 0 ? "as in the table" : string.Join('\n', changed.Take(MostLines).Select(value => $"{value.Name} {value.Text}"));
        sign.Color = changed.Count == 0 ? Color.White : EntryDetails.Changed;
    }
}
