using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Two textures that cameras draw into, and the squares in the scene that show them.</summary>
internal abstract class FogTrialTextures : Component
{
    private const int Size = 512;

    protected readonly RenderTexture[] renderTextures = [new("RenderTextureA", Size, Size), new("RenderTextureB", Size, Size)];

    protected override void OnDestroy()
    {
        foreach (var texture in renderTextures) texture.Unload();
    }

    protected static Camera FindCamera(string name) => SceneObject.Find(name)!.Get<Camera>()!;

    /// <summary>The square has the size of a camera's view, so that everything is shown where the camera saw it.</summary>
    protected static MeshRenderer Show(string square, RenderTexture texture)
    {
        var picture = SceneObject.Find(square)!.Get<MeshRenderer>()!;
        picture.Mesh.Clear();
        picture.Mesh.AddQuad(new Rect(-Size / 2, -Size / 2, Size, Size), Color.White.Premultiplied());
        picture.Texture = texture.Texture;
        return picture;
    }
}
