/*
 * Toggles a renderer between its own material and a copy of a template, which OnCreate makes
 * before OnStart binds the key.
 */
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Draws a unit with a different material, and then with its own again.</summary>
internal sealed class ShaderGlowTestSceneScript : Component
{
    public Renderer meshRenderer = null!;
    public Material invisibleMaterialTemplate = null!;

    private Material invisibleMaterial = null!;
    private Material? defaultMaterial;
    private bool glowActive;

    protected override void OnCreate() => invisibleMaterial = invisibleMaterialTemplate.Copy();

    protected override void OnStart() => TrialKeys.Of(this).Pressed(Key.Alpha1, "glow, or not", Switch);

    private void Switch()
    {
        // Read at each switch to the glow, so a material assigned in the meantime is the one that
        // comes back.
        if (!glowActive) defaultMaterial = meshRenderer.Material;
        meshRenderer.Material = glowActive ? defaultMaterial : invisibleMaterial;
        glowActive = !glowActive;
    }
}
