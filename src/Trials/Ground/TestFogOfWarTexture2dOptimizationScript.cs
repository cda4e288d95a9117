using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>
/// A camera draws what it sees on top of its last picture, so that nothing is forgotten. A texture can't be drawn into itself, so two of
/// them take turns.
/// </summary>
internal sealed class TestFogOfWarTexture2dOptimizationScript : FogTrialTextures
{
    [NameOf("object")] private const string Seen = "QuadA", First = "TextureA", Second = "TextureB", Eye = "FogCamera";

    private MeshRenderer fogQuadRenderer = null!;
    private Camera fogCamera = null!;
    private int currentTexture;

    public RenderTexture GetCurrentTexture() => renderTextures[currentTexture];

    public RenderTexture GetPreviousTexture() => renderTextures[(currentTexture + renderTextures.Length - 1) % renderTextures.Length];

    /// <summary>The camera sees its last picture, and draws into the other texture.</summary>
    public void SwitchTextures()
    {
        currentTexture = (currentTexture + 1) % renderTextures.Length;
        fogQuadRenderer.Texture = GetCurrentTexture().Texture;
        fogCamera.Target = GetPreviousTexture();
    }

    protected override void OnStart()
    {
        Show(First, renderTextures[0]);
        Show(Second, renderTextures[1]);
        fogQuadRenderer = Show(Seen, GetCurrentTexture());
        fogCamera = FindCamera(Eye);
        fogCamera.Target = GetPreviousTexture();
    }

    protected override void OnLateFrame() => SwitchTextures();
}
