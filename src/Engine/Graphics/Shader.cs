/*
 * Builds an OpenGL program from the shared vertex stage and the fragment stage it is given. The
 * constructor either ends with a linked program or throws with the driver's own message; after
 * that, Use selects the program and sets its projection before drawing.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Noxa.Engine;

internal sealed class Shader : IDisposable
{
    private readonly GL gl;
    private readonly uint program;
    private readonly int toCard;

    public Shader(GL gl, string fragment)
    {
        this.gl = gl;
        program = gl.CreateProgram();
        uint corners = Compile(ShaderType.VertexShader, ShaderSource.Corners), colours = Compile(ShaderType.FragmentShader, fragment);
        gl.AttachShader(program, corners);
        gl.AttachShader(program, colours);
        gl.LinkProgram(program);
        gl.GetProgram(program, ProgramPropertyARB.LinkStatus, out int linked);
        if (linked == 0) throw Refused(gl.GetProgramInfoLog(program));
        // The linked program no longer needs them by name; being still attached, they go when the
        // program is deleted.
        gl.DeleteShader(corners);
        gl.DeleteShader(colours);
        toCard = gl.GetUniformLocation(program, "toCard");
    }

    public void Use(Vector4 projection)
    {
        // Must come first, as Uniform4 writes to the program in use. X and Y scale, Z and W shift.
        gl.UseProgram(program);
        gl.Uniform4(toCard, projection.X, projection.Y, projection.Z, projection.W);
    }

    public void Dispose() => gl.DeleteProgram(program);

    private uint Compile(ShaderType type, string source)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        gl.GetShader(shader, ShaderParameterName.CompileStatus, out int compiled);
        return compiled != 0 ? shader : throw Refused(gl.GetShaderInfoLog(shader));
    }

    private static PlatformException Refused(string why) =>
        new($"The graphics driver refuses the game's drawing program. A newer driver usually helps ({why.Trim()}).");
}
