using System.Security.Cryptography;
using System.Text;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>All that makes up how a Mewkin looks. Who looks the same has the same picture.</summary>
/// <param name="Chara">Whoever wears it.</param>
/// <param name="SkinId">The fur.</param>
/// <param name="Clothes">What it wears.</param>
/// <param name="PersonalityId">How it stands.</param>
public sealed record MewkinLook(Chara Chara, int SkinId, CharaModelSet? Clothes, int PersonalityId)
{
    /// <summary>None for somebody whose own record is missing.</summary>
    public static MewkinLook? Of(IMewkinData mewkin)
        => mewkin.CharaMaster is { } chara
            ? new(chara, mewkin.CharaSkinId, mewkin.GetCharaModelSet(), mewkin.UniqueProfile?.PersonalityId ?? 0)
            : null;

    /// <summary>A name for a file, whatever the records hold.</summary>
    public string Key => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(
        $"{SkinId} {Clothes?.HeadModelId} {Clothes?.BodyModelId} {Clothes?.EyeModelId} {Clothes?.MouthModelId} {Clothes?.FaceAccessoryId} {PersonalityId}"))[..12]);
}
