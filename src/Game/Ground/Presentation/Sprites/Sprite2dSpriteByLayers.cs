using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>The lowest layer of a figure. The others are sprites below its object, each a little nearer to the camera.</summary>
public sealed class Sprite2dSpriteByLayers : Sprite, Sprite2dSpriteByLayersInterface
{
    /// <summary>Layers that content has placed itself. If there are any, none are created.</summary>
    public Sprite[] preconfiguredLayers = [];

    public float zOffset = -1;

    private readonly List<Sprite> made = [];
    private Sprite[] layers = [];

    public override Color Color
    {
        get => base.Color;
        set
        {
            base.Color = value;
            foreach (var layer in layers) layer.Color = value;
        }
    }

    public override Vector3 Scale
    {
        get => base.Scale;
        set
        {
            base.Scale = value;
            foreach (var layer in layers) layer.Scale = value;
        }
    }

    public override bool FlipX
    {
        get => base.FlipX;
        set
        {
            base.FlipX = value;
            foreach (var layer in layers) layer.FlipX = value;
        }
    }

    public override bool FlipY
    {
        get => base.FlipY;
        set
        {
            base.FlipY = value;
            foreach (var layer in layers) layer.FlipY = value;
        }
    }

    public void Init(int layerCount)
    {
        if (layerCount < 1) return;
        if (preconfiguredLayers.Length > 0)
        {
            layers = preconfiguredLayers;
            foreach (var unused in layers.AsSpan(Math.Min(layerCount - 1, layers.Length))) unused.Handle = default; // some clips have fewer
            return;
        }
        if (layers.Length == layerCount - 1) return;

        while (made.Count < layerCount - 1) made.Add(MakeLayer(made.Count + 2));
        for (var i = 0; i < made.Count; i++) made[i].Object.SetActive(i < layerCount - 1);
        layers = made.GetRange(0, layerCount - 1).ToArray();
        foreach (var layer in layers) TakeLooks(layer);
    }

    public void SetFrame(Sprite2dSpriteAnimationClipByLayers clip, int frame)
    {
        Handle = clip.Frames[frame].Sprite;
        for (var j = 0; j < layers.Length; j++)
            if (clip.GetLayerClip(j) is { } layerClip) layers[j].Handle = layerClip.Frames[frame].Sprite;
    }

    public Renderer GetRenderer(int layerNumber) => layerNumber == 0 ? this : layers[layerNumber - 1];

    public void SetLayerActive(int layerNumber, bool enabled) => GetRenderer(layerNumber).Visible = enabled;

    public bool IsLayerActive(int layerNumber) => GetRenderer(layerNumber).Visible;

    public Sprite GetLayerSprite(int layerNumber) => layers[layerNumber - 1];

    /// <summary>Layers are counted from 1 here, as in the names of the clips' sprites.</summary>
    private Sprite MakeLayer(int k)
    {
        var child = new SceneObject("layer" + k, Object) { Layer = Object.Layer };
        child.Transform.LocalPosition = new Vector3(0, 0, zOffset * (k - 1));
        return child.Add<Sprite>();
    }

    private void TakeLooks(Sprite layer)
    {
        layer.Handle = Handle;
        (layer.Scale, layer.Color, layer.FlipX, layer.FlipY) = (Scale, Color, FlipX, FlipY);
    }
}
