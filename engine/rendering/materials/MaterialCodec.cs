namespace Engine.Rendering;

/// <summary>
/// Shaders and keywords go by name: their numbers differ from run to run. Settings that are the shader's stay with it.
/// </summary>
sealed class MaterialCodec : AssetCodec<Material>
{
    public override void Write(Material asset, AssetWriter writer)
    {
        writer.WriteText(asset.Shader.Name);
        writer.Write(asset.Queue - asset.Shader.Queue);
        var ownState = asset.State != asset.Shader.State;
        writer.Write(ownState);
        if (ownState)
            writer.Write(asset.State);
        writer.WriteText(string.Join(' ', Keywords.NamesOf(asset.KeywordBits)));
        asset.Values.Write(writer);
    }

    public override Material Read(AssetReader reader)
    {
        var material = new Material(reader.ReadText() ?? "");
        material.Queue += reader.Read<int>();
        if (reader.Read<bool>())
            material.State = reader.Read<DrawState>();
        foreach (var keyword in (reader.ReadText() ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            material.Enable(keyword);
        material.Values.Read(reader);
        return material;
    }
}
