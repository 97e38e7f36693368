/*
 * Guards a plain Queue so that calls from several threads can't interleave inside it: each
 * operation takes syncLock and passes on to rqueue. The lock ends with the call, so an answer such
 * as Count or IsEmpty may be out of date when the caller acts on it.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace LibCore.Utils;

/// <summary>A queue behind one lock. Walking it holds no lock: it must not change meanwhile.</summary>
public sealed class ConcurrentQueue<T> : IEnumerable<T>
{
    private readonly Lock syncLock = new();
    private readonly Queue<T> rqueue;

    public ConcurrentQueue() => rqueue = new Queue<T>();

    public ConcurrentQueue(IEnumerable<T> items) => rqueue = new Queue<T>(items);

    public ConcurrentQueue(int capacity) => rqueue = new Queue<T>(capacity);

    public int Count
    {
        get
        {
            lock (syncLock)
                return rqueue.Count;
        }
    }

    public bool IsEmpty => Count == 0;

    public void Enqueue(T item)
    {
        lock (syncLock)
            rqueue.Enqueue(item);
    }

    /// <summary>
    /// Tests and takes under one lock. Asking IsEmpty first would let another thread take the last
    /// item in between.
    /// </summary>
    public bool TryDequeue([MaybeNullWhen(false)] out T item)
    {
        lock (syncLock)
            return rqueue.TryDequeue(out item);
    }

    /// <summary>
    /// Throws InvalidOperationException on an empty queue.
    /// </summary>
    public T Peek()
    {
        lock (syncLock)
            return rqueue.Peek();
    }

    public void Clear()
    {
        lock (syncLock)
            rqueue.Clear();
    }

    public bool Contains(T item)
    {
        lock (syncLock)
            return rqueue.Contains(item);
    }

    public void CopyTo(T[] array, int index)
    {
        lock (syncLock)
            rqueue.CopyTo(array, index);
    }

    public T[] ToArray()
    {
        lock (syncLock)
            return rqueue.ToArray();
    }

    public void TrimExcess()
    {
        lock (syncLock)
            rqueue.TrimExcess();
    }

    /// <summary>
    /// The lock covers just the making of the enumerator, which throws if it steps on after an
    /// Enqueue. Walk ToArray's copy while others may write.
    /// </summary>
    public IEnumerator<T> GetEnumerator()
    {
        lock (syncLock)
            return rqueue.GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
