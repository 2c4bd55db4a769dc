/*
 * Names the two POST endpoints under /api/camera, with authorization but without the manifest
 * check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class CameraCaptureApi()
    : Api<CameraCaptureRequest, CameraCaptureResponse>(HTTPMethods.Post, "/api/camera/capture", authorize: true);

public sealed class CameraShareApi()
    : Api<CameraShareRequest, CameraShareResponse>(HTTPMethods.Post, "/api/camera/share", authorize: true);
