using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>A shader does not compile or link; the message names it and quotes the driver.</summary>
public sealed class ShaderException(string message) : Exception(message);

/// <summary>A compiled pair of vertex and fragment shader with its named values.</summary>
public sealed class ShaderProgram : IDisposable
{
    const string Head = "#version 330 core\n";

    readonly GraphicsDevice device;
    readonly uint handle;
    readonly Dictionary<string, int> locations = [];

    public ShaderProgram(GraphicsDevice device, string name, string vertex, string fragment, params ReadOnlySpan<string> defines)
    {
        (this.device, Name) = (device, name);
        var head = Head;
        foreach (var define in defines)
            head += $"#define {define} 1\n";
        var gl = device.Gl;
        handle = gl.CreateProgram();
        uint[] parts = [Compile(ShaderType.VertexShader, head + vertex), Compile(ShaderType.FragmentShader, head + fragment)];
        foreach (var part in parts)
            gl.AttachShader(handle, part);
        gl.LinkProgram(handle);
        foreach (var part in parts)
        {
            // As long as it is attached, the driver keeps all that compiling it has left.
            gl.DetachShader(handle, part);
            gl.DeleteShader(part);
        }
        if (gl.GetProgram(handle, ProgramPropertyARB.LinkStatus) == 0)
            throw new ShaderException($"shader '{name}' does not link: {FirstLines(gl.GetProgramInfoLog(handle))}");
        ReadValues();
    }

    public string Name { get; }

    /// <summary>The values that the shader reads, with their types; textures are bound to units in this order.</summary>
    internal List<(string Name, UniformType Type, int Location, int Unit)> Values { get; } = [];

    uint Compile(ShaderType type, string source)
    {
        var gl = device.Gl;
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new ShaderException(
                $"the {(type == ShaderType.VertexShader ? "vertex" : "fragment")} part of shader '{Name}' does not compile: {FirstLines(gl.GetShaderInfoLog(shader))}");
        return shader;
    }

    /// <summary>The first fault counts; drivers add pages of its consequences.</summary>
    static string FirstLines(string log) => string.Join('\n', log.Split('\n').Take(3));

    void ReadValues()
    {
        Use();
        var units = 0;
        for (uint i = 0; i < device.Gl.GetProgram(handle, ProgramPropertyARB.ActiveUniforms); i++)
        {
            var name = device.Gl.GetActiveUniform(handle, i, out _, out var type);
            var location = device.Gl.GetUniformLocation(handle, name);
            if (location < 0)
                continue;
            var unit = -1;
            if (IsTexture(type))
                device.Gl.Uniform1(location, unit = units++);
            name = name.Replace("[0]", "");
            locations[name] = location;
            Values.Add((name, type, location, unit));
        }
    }

    static bool IsTexture(UniformType type) => type.ToString().Contains("Sampler", StringComparison.Ordinal);

    /// <summary>-1 where the shader has no such value; setting that does nothing.</summary>
    public int Find(string name) => locations.GetValueOrDefault(name, -1);

    /// <summary>The unit of a texture value, or -1.</summary>
    public int UnitOf(string name)
    {
        foreach (var value in Values)
            if (value.Name == name)
                return value.Unit;
        return -1;
    }

    public void Use() => device.UseProgram(handle);

    public void Set(string name, Texture texture)
    {
        if (UnitOf(name) is >= 0 and var unit)
            device.Bind(unit, texture);
    }

    public void Set(int location, int value)
    {
        Use();
        device.Gl.Uniform1(location, value);
    }

    public void Set(int location, float value)
    {
        Use();
        device.Gl.Uniform1(location, value);
    }

    public void Set(int location, Vector2 value)
    {
        Use();
        device.Gl.Uniform2(location, value.X, value.Y);
    }

    public void Set(int location, Vector4 value)
    {
        Use();
        device.Gl.Uniform4(location, value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Sets as many parts of the vector as the shader's type has.</summary>
    internal void SetParts(int location, Vector4 value)
    {
        Use();
        switch (TypeOf(location))
        {
            case UniformType.Int: device.Gl.Uniform1(location, (int)value.X); break;
            case UniformType.Float: device.Gl.Uniform1(location, value.X); break;
            case UniformType.FloatVec2: device.Gl.Uniform2(location, value.X, value.Y); break;
            case UniformType.FloatVec3: device.Gl.Uniform3(location, value.X, value.Y, value.Z); break;
            default: device.Gl.Uniform4(location, value.X, value.Y, value.Z, value.W); break;
        }
    }

    UniformType TypeOf(int location)
    {
        foreach (var value in Values)
            if (value.Location == location)
                return value.Type;
        return UniformType.FloatVec4;
    }

    /// <summary>Row vectors here are column vectors there: the memory is the same.</summary>
    public unsafe void Set(int location, in Matrix4x4 value)
    {
        Use();
        device.Gl.UniformMatrix4(location, 1, false, (float*)Unsafe.AsPointer(ref Unsafe.AsRef(in value)));
    }

    /// <summary>Ties a block of shared values to a slot of <see cref="GraphicsDevice.BindValues"/>.</summary>
    public void Tie(string block, uint slot)
    {
        var index = device.Gl.GetUniformBlockIndex(handle, block);
        if (index != uint.MaxValue)
            device.Gl.UniformBlockBinding(handle, index, slot);
    }

    public void Dispose() => device.Gl.DeleteProgram(handle);
}
