namespace Mewkin2.Net;

public partial class CharaModelSet
{
    bool? HasUniqueClothesAction { get; set; }

    public int GetHeadModelId() => HeadModelId < 1 ? CharaModel.DefaultHeadId : HeadModelId;

    public int GetBodyModelId() => BodyModelId < 1 ? CharaModel.DefaultBodyId : BodyModelId;

    /// <summary>-1 for a part that is not worn on its own.</summary>
    public int GetModelIdByGenreId(CharaModelType part) => part switch
    {
        CharaModelType.Head => GetHeadModelId(),
        CharaModelType.Body => GetBodyModelId(),
        CharaModelType.FaceAccessory => FaceAccessoryId,
        _ => -1,
    };

    /// <summary>Puts one part on; the default one, or 0, is as good as none.</summary>
    public void Wear(CharaModelType part, int modelId)
    {
        switch (part)
        {
            case CharaModelType.Head: HeadModelId = modelId; break;
            case CharaModelType.Body: BodyModelId = modelId; break;
            case CharaModelType.FaceAccessory: FaceAccessoryId = modelId; break;
            default: throw new ArgumentOutOfRangeException(nameof(part), part, "nothing is worn there on its own");
        }
    }

    /// <summary>Something of it has motions of its own. Found out once; a later change of clothes is not seen.</summary>
    public bool IsExistUniqueClothesAction => HasUniqueClothesAction ??=
        GetWornModels().Any(model => !string.IsNullOrEmpty(model.GetUniqueAnimationPath()));

    public void LoadCharaModelUniqueClothesActions()
    {
        foreach (var id in (int[])[HeadModelId, BodyModelId, FaceAccessoryId])
            ServerDataManager.I.CharaModel.Get(id)?.LoadUniqueClothesActionData().Forget();
    }

    /// <summary>Whether something of it belongs to the series.</summary>
    internal bool Wears(int seriesId)
    {
        foreach (var id in (ReadOnlySpan<int>)[GetHeadModelId(), FaceAccessoryId, GetBodyModelId()])
            if (ServerDataManager.I.CharaModel.Get(id)?.CharaModelSeriesId == seriesId)
                return true;
        return false;
    }

    /// <summary>The records of head, face accessory and body, as far as they exist.</summary>
    internal IEnumerable<CharaModel> GetWornModels() => ((int[])[GetHeadModelId(), FaceAccessoryId, GetBodyModelId()])
        .Select(id => ServerDataManager.I.CharaModel.Get(id))
        .OfType<CharaModel>();
}
