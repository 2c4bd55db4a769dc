using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Pictures for materials, of whatever can be given. Everything else about such things tells <see cref="Grantable"/>.</summary>
public static class ItemCategoryExtensions
{
    const string Format_Coin_OutOfAtlas = "item/icn_itm_coin_{0:D4}", Format_Token_OutOfAtlas = "item/icn_itm_token_{0:D6}";

    /// <summary>One of its own, where the icon is a part of a larger picture.</summary>
    public static async Task<Texture> GetTexture2D(this ItemCategory itemCategory, int id, CancellationToken cancellationToken = default)
        => itemCategory switch
        {
            ItemCategory.Coin => await Load(
                string.Format(Format_Coin_OutOfAtlas, ServiceLocator<IFieldAreas>.Instance.CurrentAreaId), cancellationToken),
            ItemCategory.Token => await Load(string.Format(Format_Token_OutOfAtlas, ServerDataManager.I.Token.Get(id)?.AssetPrefixId
                ?? throw new KeyNotFoundException($"There is no token {id}.")), cancellationToken),
            _ => (await Grantable.LoadIconAsync(itemCategory, id, cancellation: cancellationToken))?.Texture
                ?? throw new KeyNotFoundException($"{itemCategory} {id} has no icon."),
        };

    static Task<Texture> Load(string path, CancellationToken cancellationToken)
        => RecordAssets.Load<Texture>(path).WaitAsync(cancellationToken);
}
