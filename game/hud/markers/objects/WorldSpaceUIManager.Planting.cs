using Engine.Rendering;

namespace Mewkin2;

// What falls onto the place where it is used.
public sealed partial class WorldSpaceUIManager
{
    public void OpenFarmlandPlantingEffect(
        SceneObject target, Sprite? itemSprite, UIFarmlandPlantingIcon.Type type = UIFarmlandPlantingIcon.Type.Farmland)
        => Open(WorldSpaceUIType.FarmlandPlanting, new UIFarmlandPlantingIcon.Param(target, itemSprite, type));
}
