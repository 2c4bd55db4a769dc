namespace Mewkin2;

static class PlayerMewkinLook
{
    /// <summary>The mannequin looks as the Mewkin does now.</summary>
    public static void Setup(this UIMewkinManekin manekin, PlayerMewkin mewkin) => manekin.Setup(new UIMewkinManekin.Param
    {
        CharaId = mewkin.Data.CharaId, SkinId = mewkin.Data.SkinId, ModelSet = mewkin.Data.MergedCharaModelSet,
    });
}
