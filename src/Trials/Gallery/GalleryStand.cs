using Quellmarch.Engine.Sprites;
using Quellmarch.Engine.Text;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Plays one clip again and again at its original and double size, with a flash for each of its events.</summary>
internal sealed class GalleryStand : Component
{
    private const float FlashSeconds = 0.5f;
    private const float PauseSeconds = 0.6f; // the pause before a clip starts over
    private const float Margin = 10;
    private const float LabelHeight = 22;

    /// <summary>Wide enough for most names.</summary>
    public const float LeastWidth = 150;

    private static readonly Color flashColor = Color.FromHex(0xFFD040, 0.6f);

    private SpriteAnimator animator = null!;
    private Sprite doubled = null!;
    private GalleryPanel panel = null!;
    private TextMesh label = null!;
    private Clip clip = null!;
    private string title = "", eventText = "";
    private float flash, pause;

    /// <summary>An area for all frames around the ground point. It is equally wide on the left and right, because figures can be mirrored.</summary>
    public static Rect AreaOf(IEnumerable<Clip> clips)
    {
        float half = 1, bottom = 0, top = 1;
        foreach (var frame in clips.SelectMany(clip => clip.Frames))
        {
            var area = frame.Sprite.GetSpriteDefinition().Area;
            half = Math.Max(half, Math.Max(-area.X, area.Right));
            (bottom, top) = (Math.Min(bottom, area.Y), Math.Max(top, area.Top));
        }
        return new Rect(-half, bottom, 2 * half, top - bottom);
    }

    /// <summary>The size of a stand whose pictures need that area.</summary>
    public static Vector2 SizeFor(Rect area) => new(area.Width * 3 + 3 * Margin, area.Height * 2 + 2 * Margin + LabelHeight);

    public void Show(Clip clip, string title, Rect area, Vector2 size, bool flipped)
    {
        (this.clip, this.title) = (clip, title);
        panel = Object.Add<GalleryPanel>();
        panel.Area = new Rect(2, 2, size.X - 4, size.Y - 4);

        var floor = Margin + LabelHeight;
        var left = (size.X - SizeFor(area).X) / 2 + Margin;
        var single = AddSprite("single", 1, new Vector2(left - area.X, floor - area.Y * 2)); // both pictures have the same ground line
        doubled = AddSprite("doubled", 2, new Vector2(left + Margin + area.Width - area.X * 2, floor - area.Y * 2));
        single.FlipX = doubled.FlipX = flipped;

        label = new SceneObject("label", Object).Add<TextMesh>();
        label.Transform.LocalPosition = new Vector3(size.X / 2, LabelHeight / 2 + 2, -2);
        label.Style = new TextStyle { Size = 12, Outline = 1.5f, Wraps = false };

        animator = single.Object.Add<SpriteAnimator>();
        animator.FrameEvent.Add(Flash);
        animator.Completed.Add((_, _) => pause = PauseSeconds);
        animator.Play(clip);
    }

    protected override void OnLateFrame()
    {
        if (pause > 0 && (pause -= Time.Delta) <= 0) animator.Play(clip);
        doubled.SetSprite(animator.Sprite!.GetSpriteHandle());

        flash = Math.Max(0, flash - Time.Delta);
        panel.Color = flash > 0 ? flashColor.WithAlpha(flashColor.A * flash / FlashSeconds) : Color.FromHex(0, 0.1f);
        label.Text = flash > 0 ? eventText : clip.Frames.Length > 1 ? $"{title}  {animator.CurrentFrame + 1}/{clip.Frames.Length}" : title;
    }

    private void Flash(SpriteAnimator which, Clip clip, int frame)
    {
        flash = FlashSeconds;
        eventText = $"{clip.Frames[frame].EventInfo} at {frame + 1}";
    }

    private Sprite AddSprite(string name, float scale, Vector2 place)
    {
        var sprite = new SceneObject(name, Object).Add<Sprite>();
        sprite.Transform.LocalPosition = new Vector3(place, -1);
        sprite.SetScale(scale);
        return sprite;
    }
}
