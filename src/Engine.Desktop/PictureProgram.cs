using System.Numerics;
using System.Text;
using Quellmarch.Engine.Drawing;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>The shader of all pictures on the graphics card, with its uniforms.</summary>
internal sealed unsafe class PictureProgram
{
    private readonly uint program;
    private readonly int viewPlace;
    private readonly int adjustmentPlace;

    /// <summary>
    /// Chooses texture and effect for each point. When made for a single effect, it always
    /// uses the first texture and chooses nothing.
    /// </summary>
    public PictureProgram(Effect? only = null)
    {
        var fragment = Source("picture.frag");
        if (only is { } effect) fragment = fragment.Insert(fragment.IndexOf('\n') + 1, $"#define SLOT 0\n#define EFFECT {(int)effect}\n");
        program = Compile(Source("picture.vert"), fragment);
        viewPlace = Uniform("view");
        adjustmentPlace = Uniform("adjustment");

        Use();
        var slots = stackalloc int[DrawBatch.MaxTextures];
        for (var i = 0; i < DrawBatch.MaxTextures; i++) slots[i] = i;
        Rlgl.SetUniform(Uniform("textures"), slots, (int)ShaderUniformDataType.Int, only == null ? DrawBatch.MaxTextures : 1);
        Rlgl.DisableShader();
    }

    public void Use() => Rlgl.EnableShader(program);

    /// <summary>Call this only while the program is in use.</summary>
    public void Look(Vector4 view) => Rlgl.SetUniform(viewPlace, &view, (int)ShaderUniformDataType.Vec4, 1);

    /// <inheritdoc cref="Look"/>
    public void Adjust(Vector4 parameters) => Rlgl.SetUniform(adjustmentPlace, &parameters, (int)ShaderUniformDataType.Vec4, 1);

    private int Uniform(string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0')) return Rlgl.GetLocationUniform(program, (sbyte*)text);
    }

    private static uint Compile(string vertex, string fragment)
    {
        fixed (byte* vertexText = Encoding.ASCII.GetBytes(vertex + '\0'), fragmentText = Encoding.ASCII.GetBytes(fragment + '\0'))
        {
            var program = Rlgl.LoadShaderCode((sbyte*)vertexText, (sbyte*)fragmentText);
            // If it fails, the library returns its own plain shader, which would draw garbage.
            if (program == 0 || program == Rlgl.GetShaderIdDefault())
                throw new NoWindowException("The graphics card refuses the shader; the game needs OpenGL 3.3.");
            return program;
        }
    }

    private static string Source(string file)
    {
        using var stream = typeof(PictureProgram).Assembly.GetManifestResourceStream(file)
            ?? throw new InvalidOperationException($"Shader {file} is missing from the program.");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
