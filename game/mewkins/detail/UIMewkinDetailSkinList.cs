/*
 * Builds one cell for each changeable coat, and marks the one the Mewkin has and the one picked.
 * The cells don't store these marks: each Param carries two functions that read the list's two ids
 * at the moment they are called. UpdateSelected and ReloadData therefore only set ids and let the
 * cells look again, without rebuilding the list. A push on an owned coat goes back to the page
 * through OnPushed; on another it opens a hint.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Every coat there is, the player's own first, worn by a Mewkin that is known for it.</summary>
public sealed class UIMewkinDetailSkinList : Component
{
    /// <summary>Wears the coats that nobody is known for.</summary>
    const int NORMAL_MEWKIN_CHARA_ID = 1000;

    const int CellPool = 12;

    public ScrollView scrollView = null!;
    public Template listCell = null!;
    public Label countText = null!;

    int originalSkinId, selectedSkinId;

    public void UpdateSkinList(int skinId, Action<int> onPushed)
    {
        (originalSkinId, selectedSkinId) = (skinId, skinId);
        var data = ServerDataManager.I;
        // Descending puts true before false, and ids ascend within each half: with 3 and 7 owned
        // and 1 and 5 not, the order is 3, 7, 1, 5.
        UIMewkinDetailSkinListCell.Param[] cells =
        [
            .. from skin in data.CharaSkin.GetAllByList()
               where skin.Changeable
               let isOwn = data.UserCharaSkin.Get(skin.CharaSkinId) is not null
               orderby isOwn descending, skin.CharaSkinId
               select new UIMewkinDetailSkinListCell.Param
               {
                   // The fallback must itself have an entry in data.Chara, as UpdateData reads its
                   // CharaId and clothes without a check.
                   Chara = data.Chara.Get(skin.ReferenceCharaId) ?? data.Chara.Get(NORMAL_MEWKIN_CHARA_ID)!,
                   SkinId = skin.CharaSkinId, IsAvarable = isOwn,
                   OnPushed = onPushed, IsOriginalSkin = () => skin.CharaSkinId == originalSkinId,
                   IsSelected = () => skin.CharaSkinId == selectedSkinId,
               },
        ];
        scrollView.Build(cells, listCell.Root, CellPool);
        countText.Text = cells.Length.ToString();
    }

    /// <summary>The Mewkin has another coat.</summary>
    public void ReloadData(int skinId)
    {
        originalSkinId = skinId;
        UpdateSelected(skinId);
    }

    public void UpdateSelected(int skinId)
    {
        selectedSkinId = skinId;
        // A cell that is given other data afterwards marks itself through UpdateData, so only
        // those present now need telling.
        foreach (var cell in scrollView.Owner.FindAll<UIMewkinDetailSkinListCell>())
            cell.UpdateMarks();
    }
}

public sealed class UIMewkinDetailSkinListCell : ScrollViewItemBase<UIMewkinDetailSkinListCell.Param>
{
    public sealed class Param
    {
        public Chara Chara = null!;
        public int SkinId;

        /// <summary>The player has it.</summary>
        public bool IsAvarable;

        public Action<int> OnPushed = null!;
        public Func<bool> IsOriginalSkin = null!, IsSelected = null!;
    }

    public UIMewkinManekin mewkinManekin = null!;
    public SceneObject checkMarkObj = null!;
    public SceneObject selectedObj = null!;

    /// <summary>Pales it, with a lock.</summary>
    public SceneObject lockObj = null!;

    /// <summary>Where it says how to come by it.</summary>
    public RectTransform hintTrans = null!;

    Param? param;

    public override bool UpdateData(Param? data)
    {
        // Kept even when null, which makes OnPushCell do nothing for an empty cell.
        param = data;
        if (data is null)
            return false;
        mewkinManekin.Setup(new UIMewkinManekin.Param
        {
            CharaId = data.Chara.CharaId,
            SkinId = data.SkinId,
            ModelSet = data.Chara.CharaModelSet,
        });
        lockObj.SetActive(!data.IsAvarable);
        UpdateMarks();
        return false;
    }

    public void UpdateMarks()
    {
        // Comparing with true turns the null of an empty cell into false, so it shows neither
        // mark.
        checkMarkObj.SetActive(param?.IsOriginalSkin() == true);
        selectedObj.SetActive(param?.IsSelected() == true);
    }

    public void OnPushCell()
    {
        if (param is null)
            return;
        if (param.IsAvarable)
            param.OnPushed(param.SkinId);
        else
            GameUI.I.FrontUI.Open(FrontUIType.HintWindow, new UIHintWindow.HintParam(
                Text(Multilingual.TextIdMewkinDetailUI.MewkinDetailSkinHint),
                new Vector2(hintTrans.Position.X, hintTrans.Position.Y)));
    }
}
