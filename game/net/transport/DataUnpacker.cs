using Vorneth.MessagePack;

namespace Vorneth.Net;

/// <summary>
/// Unpacks a body on a worker thread while a routine waits for it. What is unpacked sooner than the next frame comes is
/// not worth the wait.
/// </summary>
public sealed class DataUnpacker<TResponseData>(MessagePackFormatter deserializer, byte[] bytes) : IPoll
{
    const int SmallBody = 16 << 10;

    bool inProgress;
    volatile bool isDone;

    public TResponseData? Data { get; private set; }
    public Exception? Exception { get; private set; }
    public bool IsSuccess => isDone && Exception is null;

    public bool Done
    {
        get
        {
            if (inProgress)
                return isDone;
            inProgress = true;
            if (bytes.Length <= SmallBody)
                Unpack();
            else
                ThreadPool.UnsafeQueueUserWorkItem(static unpacker => unpacker.Unpack(), this, preferLocal: false);
            return isDone;
        }
    }

    void Unpack()
    {
        try
        {
            Data = deserializer.Deserialize<TResponseData>(bytes);
        }
        catch (Exception e)
        {
            Exception = e;
        }
        isDone = true;
    }
}
