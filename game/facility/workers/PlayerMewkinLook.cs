namespace Mewkin2;

static class PlayerMewkinLook
{
    /// <summary>The mannequin looks as the Mewkin does now.</summary>
    /// <param name="manekin">Where it is shown.</param>
    /// <param name="mewkin">Who.</param>
    /// <param name="onDressed">Called when it is there.</param>
    public static void Setup(this UIMewkinManekin manekin, PlayerMewkin mewkin, Action<ManekinMewkin>? onDressed = null)
        => manekin.Setup(new UIMewkinManekin.Param
        {
            CharaId = mewkin.Data.CharaId, SkinId = mewkin.Data.SkinId, ModelSet = mewkin.Data.MergedCharaModelSet,
            OnEndCreateManekin = onDressed,
        });
}
