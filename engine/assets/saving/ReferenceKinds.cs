using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>An asset, shared by all who refer to it.</summary>
sealed class AssetKind<T> : ValueKind<T?> where T : Asset
{
    public override T? Copy(T? value) => value;
    public override void Write(T? value, AssetWriter writer) => writer.WriteAsset(value);
    public override T? Read(AssetReader reader) => reader.ReadAsset<T>();
}

/// <summary>An object: one within the copied tree becomes its copy, any other stays the same.</summary>
sealed class ObjectKind : ValueKind<SceneObject?>
{
    public override SceneObject? Copy(SceneObject? value) => value?.Twin ?? value;
    public override void Write(SceneObject? value, AssetWriter writer) => writer.WritePart(value);
    public override SceneObject? Read(AssetReader reader) => reader.ReadPart<SceneObject>();
}

sealed class ComponentKind<T> : ValueKind<T?> where T : Component
{
    public override T? Copy(T? value) => value?.Twin is { } twin ? Unsafe.As<T>(twin) : value;
    public override void Write(T? value, AssetWriter writer) => writer.WritePart(value);
    public override T? Read(AssetReader reader) => reader.ReadPart<T>();
}
