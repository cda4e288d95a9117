using System.Numerics;

namespace Quellmarch.Engine.Drawing;

/// <summary>
/// How a renderer's picture is drawn: effect, color, a different texture, parameters by name. Renderers may share a material;
/// copy it to change only one of them.
/// </summary>
public sealed class Material : DataAsset
{
    public Effect Effect;

    /// <summary>Not premultiplied; multiplied by the renderer's own color.</summary>
    public Color Color = new(1, 1, 1, 1);

    public List<MaterialParameter> Parameters = [];

    public Material()
    {
    }

    public Material(string name, Effect effect = Effect.Sprite)
    {
        Name = name;
        Effect = effect;
    }

    /// <summary>Replaces the renderer's own texture.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Hue, brightness, contrast and saturation, as the shader reads them.</summary>
    internal Vector4 Adjustment => new(GetFloat("_Hue"), GetFloat("_Brightness", 1), GetFloat("_Contrast", 1), GetFloat("_Saturation", 1));

    public float GetFloat(string parameter, float otherwise = 0)
    {
        foreach (var entry in Parameters)
            if (entry.Name == parameter) return entry.Value;
        return otherwise;
    }

    public void SetFloat(string parameter, float value)
    {
        foreach (var entry in Parameters)
        {
            if (entry.Name != parameter) continue;
            entry.Value = value;
            return;
        }

        Parameters.Add(new MaterialParameter { Name = parameter, Value = value });
    }

    public Material Copy()
    {
        var copy = DataAsset.Copy(this);
        copy.Texture = Texture;
        return copy;
    }
}

/// <summary>A number that an effect reads, such as "_Hue".</summary>
public sealed class MaterialParameter
{
    public string Name = "";
    public float Value;
}
