namespace Mewkin2.Net;

/// <summary>How many Mewkins of which ability a group of recipes takes, by the facility's kind and size.</summary>
[Serializable]
public class RecipeAssignCount : IServerData<int>
{
    public int RecipeAssignCountId;
    public int RecipeAssignCountGroupId;
    public FacilityType FacilityType;
    public RecipeAssignSizeCount[] RecipeAssignSizeCount;

    public int GetKey() => RecipeAssignCountId;
}

[Serializable]
public class RecipeAssignSizeCount
{
    public FacilitySize FacilitySize;
    public RecipeAssignCharaParamCount[] RecipeAssignCharaParamCount;
}

[Serializable]
public class RecipeAssignCharaParamCount
{
    public CharaParam CharaParamType;
    public int Count;
}
