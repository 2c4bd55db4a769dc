/*
 * Adds a double and a name field to the base screen and fills both in UpdateMewkinView. A new name
 * goes to the server through Follow, and the title then takes whatever name is stored.
 */
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The same with a double of the Mewkin, whose name the player can change.</summary>
public sealed class UIOtherMewkinDetail : UIMewkinDetailBase
{
    public const string AssetPath = "UI/Common/OtherMewkinDetail";

    public UIMewkinManekin mewkinIcon = null!;
    public UIMewkinDetailName detailMewkinName = null!;
    public SceneObject workingImgRoot = null!;

    protected override void OnCreate()
    {
        // Passed as a function, so each renaming reads the Mewkin that param holds at that moment.
        detailMewkinName.Follow(() => param.mewkinData, name => headerFooter.ChangeTitleImmidiate(name));
        // Runs as soon as a name is accepted, without waiting for the answer.
        detailMewkinName.OnNameChanged += _ => HasMewkinDataUpdated = true;
    }

    public static void Open(UIStacker stacker, IMewkinData mewkin, IMewkinData[] list, Action? onChanged = null)
        => stacker.Push<UIOtherMewkinDetail>(AssetPath, new Param
        {
            mewkinData = mewkin,
            mewkinDataList = list,
            OnCloseHasUpdatedMewkinData = onChanged,
        });

    protected override void UpdateMewkinView(IMewkinData mewkin)
    {
        detailMewkinName.Setup(mewkin);
        mewkinIcon.Setup(new UIMewkinManekin.Param
        {
            CharaId = mewkin.CharaMasterId,
            SkinId = mewkin.CharaSkinId,
            ModelSet = mewkin.GetCharaModelSet(),
        });
        // Also off when there is no manager or it finds no such Mewkin, as null doesn't match the
        // pattern.
        workingImgRoot.SetActive(ServiceLocator<ICharaManager>.Instance?.GetPlayerMewkinById(mewkin.UniqueCharaId) is { IsWorking: true });
    }
}
