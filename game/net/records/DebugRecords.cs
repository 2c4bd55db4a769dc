/*
 * Field-less request and response pairs for debug calls; these responses do not derive from
 * AppResponse, unlike those of the serializable records.
 */
namespace Mewkin2.Net;

// Without the serializable mark: no endpoint sends these.

public class DebugClientErrorRegisterRequest;

public class DebugClientErrorRegisterResponse;

public class DebugDismantleObjectAllRequest;

public class DebugDismantleObjectAllResponse;

public class DebugDismantleObjectRemoveRequest;

public class DebugDismantleObjectRemoveResponse;

public class DebugRemovalObjectAllRequest;

public class DebugRemovalObjectAllResponse;
