using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What Mewkins put on in a room, they wear on the field.</summary>
static class FieldClothes
{
    /// <param name="changed">As the server tells them; whoever gave a costume away is among them.</param>
    public static void Update(IEnumerable<UserChara>? changed)
    {
        var characters = ServiceLocator<ICharaManager>.Instance;
        foreach (var record in changed ?? [])
            if (characters.GetPlayerMewkinById(record.UserCharaId) is { } mewkin)
            {
                ((Component)characters)
                    .StartRoutine(characters.ChangeCharaModel(mewkin, mewkin.Data.MergedCharaModelSet, mewkin.Data.SkinId));
                characters.IconCache.Prepare(mewkin.Data);
            }
    }
}
