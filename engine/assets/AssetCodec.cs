using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>On an asset class: who turns it into bytes and back. Without one, an asset is saved by its fields.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SavedByAttribute(Type codec) : Attribute
{
    public Type Codec { get; } = codec;
}

public abstract class AssetCodec
{
    static readonly ConcurrentDictionary<Type, AssetCodec?> Codecs = new();

    internal AssetCodec() { }

    internal abstract void WriteAny(Asset asset, AssetWriter writer);
    internal abstract Asset ReadAny(AssetReader reader);

    internal static AssetCodec? For(Type type) => Codecs.GetOrAdd(type, static t =>
        t.GetCustomAttribute<SavedByAttribute>(inherit: false) is { } saved ? (AssetCodec)Activator.CreateInstance(saved.Codec)! : null);
}

/// <summary>The content of one kind of asset. Runs on any thread; the asset's name is kept for it.</summary>
public abstract class AssetCodec<T> : AssetCodec where T : Asset
{
    public abstract void Write(T asset, AssetWriter writer);
    public abstract T Read(AssetReader reader);

    internal sealed override void WriteAny(Asset asset, AssetWriter writer) => Write((T)asset, writer);
    internal sealed override Asset ReadAny(AssetReader reader) => Read(reader);
}
