using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Draws somebody with another material, and with his own again.</summary>
internal sealed class ShaderGlowTestSceneScript : Component
{
    public Renderer meshRenderer = null!;
    public Material invisibleMaterialTemplate = null!;

    private Material invisibleMaterial = null!; // from its creation on
    private Material? defaultMaterial;
    private bool glowActive;

    protected override void OnCreate() => invisibleMaterial = invisibleMaterialTemplate.Copy();

    protected override void OnStart() => TrialKeys.Of(this).Pressed(Key.Alpha1, "glow, or not", Switch);

    private void Switch()
    {
        if (!glowActive) defaultMaterial = meshRenderer.Material;
        meshRenderer.Material = glowActive ? defaultMaterial : invisibleMaterial;
        glowActive = !glowActive;
    }
}
