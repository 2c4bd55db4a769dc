using Mewkin2.Net;

namespace Mewkin2;

public class FacilityLevelData : ServerDataModel<IFacilityLevel, (TypeOfIFacility, int)>;
