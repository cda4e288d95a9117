using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Lights up piece by piece during a capture. After a complete capture, it disappears for good.</summary>
public sealed class CheckpointCaptureCooldownIndicatorScript : CaptureIndicatorViewScript
{
    /// <summary>The name of the pieces' sprites, without the four-digit number at the end.</summary>
    public string cooldownSpritePrefixName = "";
    public int cooldownSpriteStart = 1;
    public int cooldownSpriteEnd = 1;

    private readonly List<Sprite> cooldownSprites = [];
    private readonly List<bool> cooldownSpritesLoaded = [];
    private Color indicatorTint = Color.White;

    public void SetColor(Color color) => indicatorTint = color;

    protected override void OnStart()
    {
        for (var number = cooldownSpriteStart; number <= cooldownSpriteEnd; number++)
        {
            var piece = new SceneObject($"CooldownItem_{number - cooldownSpriteStart + 1}", Object) { Layer = Object.Layer }.Add<Sprite>();
            piece.SetSprite(SpriteCache.Instance.GetSprite($"{cooldownSpritePrefixName}{number:0000}"));
            piece.Scale = new Vector3(2, 2, 1);
            piece.Alpha = 0;
            cooldownSprites.Add(piece);
            cooldownSpritesLoaded.Add(false);
        }
    }

    protected override void OnPhysicsStep()
    {
        if (capturable == null) return;
        if (!cooldownSpritesLoaded.Contains(false))
        {
            Object.SetActive(false);
            return;
        }
        var lit = capturable.GetCurrentCapture() * cooldownSprites.Count;
        for (var i = 0; i < cooldownSprites.Count; i++)
        {
            var share = Math.Clamp(lit - i, 0, 1);
            cooldownSprites[i].Color = indicatorTint.WithAlpha(share < 1 ? share : indicatorTint.A);
            if (share >= 1) cooldownSpritesLoaded[i] = true;
        }
    }
}
