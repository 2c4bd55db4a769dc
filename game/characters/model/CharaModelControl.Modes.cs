namespace Mewkin2;

// Where the model is shown: on the field, inside a facility, by a screen.
public sealed partial class CharaModelControl
{
    public enum MaterialPropertyType
    {
        Default = 0,
        Indoor = 1,
        Mixed = 2,
        UI = 3,
        StoreField = 4,
    }

    int uiModeCount;
    MaterialPropertyType modeBeforeUI;

    public MaterialPropertyType PropertyType { get; set; }

    /// <summary>A screen shows it at this moment.</summary>
    public bool IsUIMode { get; set; }

    public bool IsIndoor => PropertyType == MaterialPropertyType.Indoor;

    public void SetDefaultMode()
    {
        Enter(MaterialPropertyType.Default, LayerDefine.Default);
        foreach (var obj in holdingObjectList)
            obj.SetDefaultRenderingMode();
    }

    public void StartIndoorMode()
    {
        Enter(MaterialPropertyType.Indoor, LayerDefine.Indoor);
        foreach (var obj in holdingObjectList)
            obj.StartIndoorMode();
    }

    public void EndIndoorMode()
    {
        if (IsIndoor)
            SetDefaultMode();
        if (modeBeforeUI == MaterialPropertyType.Indoor)
            modeBeforeUI = MaterialPropertyType.Default;
    }

    public void StartMixedMode()
    {
        Enter(MaterialPropertyType.Mixed, LayerDefine.Default);
        foreach (var obj in holdingObjectList)
            obj.StartMixedMode();
    }

    void Enter(MaterialPropertyType type, int layer)
    {
        Owner.SetLayerRecursively(layer);
        PropertyType = type;
    }

    public void StartStoreFieldMode() => PropertyType = MaterialPropertyType.StoreField;

    public void EndStoreFieldMode()
    {
        if (PropertyType == MaterialPropertyType.StoreField)
            SetDefaultMode();
    }

    /// <summary>Several screens may show it; each of them ends this too.</summary>
    public void StartUIMode()
    {
        IsUIMode = true;
        uiModeCount++;
        if (PropertyType != MaterialPropertyType.UI)
            modeBeforeUI = PropertyType;
        PropertyType = MaterialPropertyType.UI;
    }

    /// <summary>After the last screen, one that was indoors is indoors again.</summary>
    public void EndUIMode(bool isForce = false)
    {
        IsUIMode = false;
        if (PropertyType == MaterialPropertyType.UI)
        {
            uiModeCount--;
            if (uiModeCount >= 1 && !isForce)
                return;
            PropertyType = modeBeforeUI == MaterialPropertyType.Indoor ? MaterialPropertyType.Indoor : MaterialPropertyType.Default;
            // It was let out while a screen showed it.
            if (!IsIndoor && Owner.Layer == LayerDefine.Indoor)
                SetDefaultMode();
        }
        uiModeCount = 0;
    }
}
