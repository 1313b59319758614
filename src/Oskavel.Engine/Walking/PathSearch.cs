/*
 * Runs an A* search over the faces, then bends the path only where the gates force it. Find keeps
 * a fixed order: FindGates lists the gates from start to goal, PullTight turns them into corners,
 * and CutDetours drops corners that can be skipped. The queue, gates and per-face arrays are
 * reused by later calls, so one instance can serve only one search at a time.
 */
using System.Numerics;

namespace Oskavel.Engine.Walking;

/// <summary>Finds the shortest path over a walking mesh: first the faces, then string pulling through their gates.</summary>
internal sealed class PathSearch
{
    private readonly PriorityQueue<int, float> _open = new();
    private readonly List<(Vector3 Left, Vector3 Right)> _gates = [];
    /// <summary>
    /// These four arrays are indexed by face; _cameBy holds the index of the gate that was crossed,
    /// _entries the point where the face was entered.
    /// </summary>
    private float[] _costs = [];
    private int[] _cameFrom = [];
    private int[] _cameBy = [];
    private Vector3[] _entries = [];

    /// <summary>Both ends lie on the same island. <paramref name="corners"/> is empty, and receives the path.</summary>
    public void Find(WalkMesh mesh, Vector3 from, int fromFace, Vector3 to, int toFace, List<Vector3> corners)
    {
        _gates.Clear();
        if (fromFace != toFace)
            FindGates(mesh, from, fromFace, to, toFace);
        // The goal is a gate without width, which closes the funnel and leaves PullTight a last
        // gate even when both ends share a face.
        _gates.Add((to, to));
        PullTight(from, corners);
        CutDetours(mesh, corners);
    }

    private void FindGates(WalkMesh mesh, Vector3 from, int fromFace, Vector3 to, int toFace)
    {
        if (_costs.Length < mesh.FaceCount)
        {
            _costs = new float[mesh.FaceCount];
            _cameFrom = new int[mesh.FaceCount];
            _cameBy = new int[mesh.FaceCount];
            _entries = new Vector3[mesh.FaceCount];
        }

        // Only the costs need a reset: the other arrays are written together with a cost, so old
        // values are never read for a face this search has reached.
        Array.Fill(_costs, float.PositiveInfinity);
        _open.Clear();
        _costs[fromFace] = 0;
        _entries[fromFace] = from;
        _open.Enqueue(fromFace, 0);
        // The search ends when the goal is taken from the queue, not when it is first reached, as
        // a cheaper way may still turn up before that.
        while (_open.TryDequeue(out int face, out float estimate) && face != toFace)
        {
            // Skip a stale queue entry that a shorter path has replaced.
            if (estimate > _costs[face] + Vector3.Distance(_entries[face], to) + 1e-3f)
                continue;

            for (int i = mesh.FirstGates[face]; i < mesh.FirstGates[face + 1]; i++)
            {
                WalkMesh.Gate gate = mesh.Gates[i];
                Vector3 entry = (gate.Left + gate.Right) / 2;
                float cost = _costs[face] + Vector3.Distance(_entries[face], entry);
                if (cost >= _costs[gate.To])
                    continue;

                (_costs[gate.To], _entries[gate.To]) = (cost, entry);
                (_cameFrom[gate.To], _cameBy[gate.To]) = (face, i);
                _open.Enqueue(gate.To, cost + Vector3.Distance(entry, to));
            }
        }

        // Walks back from the goal, hence the reversal below. It ends because no cost can undercut
        // the start's 0, so the start never gets a predecessor.
        for (int face = toFace; face != fromFace; face = _cameFrom[face])
            _gates.Add(mesh.Passage(mesh.Gates[_cameBy[face]]));
        _gates.Reverse();
    }

    private void PullTight(Vector3 from, List<Vector3> corners)
    {
        corners.Add(from);
        Vector3 apex = from, left = from, right = from;
        int leftGate = -1, rightGate = -1;
        for (int i = 0; i < _gates.Count; i++)
        {
            (Vector3 nextLeft, Vector3 nextRight) = _gates[i];

            if (Side(apex, right, nextRight) <= 0)
            {
                // The right side may only move inwards. With the apex at (0, 0), left (-1, 2) and
                // right (1, 2), a next right of (0, 4) narrows the funnel, while (-3, 4) crosses
                // the left side and makes (-1, 2) a corner.
                if (IsSame(apex, right) || Side(apex, left, nextRight) > 0)
                {
                    (right, rightGate) = (nextRight, i);
                }
                else
                {
                    i = Turn(left, leftGate);
                    continue;
                }
            }

            if (Side(apex, left, nextLeft) >= 0)
            {
                if (IsSame(apex, left) || Side(apex, right, nextLeft) < 0)
                {
                    (left, leftGate) = (nextLeft, i);
                }
                else
                {
                    // The loop's increment then resumes at the gate after the one that this corner
                    // belongs to, so later gates are examined again from the new apex.
                    i = Turn(right, rightGate);
                }
            }
        }

        if (!IsSame(corners[^1], _gates[^1].Left))
            corners.Add(_gates[^1].Left);

        // The path bends at the end of a gate; string pulling restarts from there.
        int Turn(Vector3 post, int gate)
        {
            if (!IsSame(corners[^1], post))
                corners.Add(post);
            // With both sides on the apex, the next gate opens the funnel afresh through the
            // IsSame checks.
            apex = left = right = post;
            leftGate = rightGate = gate;
            return gate;
        }

        static float Side(Vector3 a, Vector3 b, Vector3 point) => Ground.RightOf(a.Flat(), b.Flat(), point.Flat());

        // Heights are ignored; points closer than 0.0001 on the plane count as one.
        static bool IsSame(Vector3 a, Vector3 b) => Vector2.DistanceSquared(a.Flat(), b.Flat()) < 1e-8f;
    }

    /// <summary>The chosen faces may lead around the wrong side of a vertex that is not an obstacle.</summary>
    private static void CutDetours(WalkMesh mesh, List<Vector3> corners)
    {
        for (int i = 1; i < corners.Count - 1;)
        {
            if (mesh.IsStraightWay(corners[i - 1], corners[i + 1]))
            {
                corners.RemoveAt(i);
                // Steps back because the previous corner has a new neighbour and may now be
                // removable too; the first and last corners always stay.
                i = Math.Max(1, i - 1);
            }
            else
            {
                i++;
            }
        }
    }
}
