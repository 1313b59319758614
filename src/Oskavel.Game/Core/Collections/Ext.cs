using System.Globalization;
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Walking;

namespace Oskavel.Game.Core.Collections;

public static class Ext
{
    // How far beside the ground a point may lie that is walked to.
    private const float GroundReach = 5;

    /// <summary>Picks a member uniformly at random; returns the default for an empty or null set.</summary>
    public static T? RandomElement<T>(this IReadOnlyCollection<T>? hashSet) =>
        hashSet is { Count: > 0 } ? hashSet.ElementAt(GlobalRandom.Range(0, hashSet.Count)) : default;

    /// <summary>
    /// The number that the digits of a version form: 1100 for "1.10.0". Stored games are compared by it, so releases keep two
    /// digits in the middle and one at the end. Returns 0 for an invalid version.
    /// </summary>
    public static int ConvertVersionToInt(string? version) =>
        version != null && version.Contains('.') ? ToIntOrZero(version.Replace(".", "")) : 0;

    /// <summary>Parses comma-separated integers; an invalid piece gives 0.</summary>
    public static List<int> SplitIntString(string intString) => [.. intString.Split(',').Select(ToIntOrZero)];

    /// <summary>Minutes, seconds and hundredths; whole hours are left out.</summary>
    public static string FormatTime(float seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000d)).ToString(@"mm\:ss\:ff", CultureInfo.InvariantCulture);

    /// <summary>Logs every text that is listed more than once; returns true if there is a duplicate.</summary>
    public static bool CheckUniq(List<string>? list)
    {
        bool isRepeated = false;
        foreach ((string text, int count) in (list ?? []).CountBy(static text => text))
        {
            if (count < 2)
                continue;

            isRepeated = true;
            GameDebug.LogError($"List contains multiple names!! {text} count: {count}");
        }

        return isRepeated;
    }

    /// <summary>The length of the path through the points; 0 for a null list.</summary>
    public static float CalculateLength(IReadOnlyList<Vector3>? list) => GetSplineLenght(list ?? []);

    /// <summary>The length of the path through the points.</summary>
    public static float GetSplineLenght(IEnumerable<Vector3> points) => StepLengths(points).Sum();

    /// <summary>The number of points passed until the path so far is longer than the target.</summary>
    public static int GetSplinePointsCountInLenght(IEnumerable<Vector3> points, float targetLenght)
    {
        int count = 0;
        float length = 0;
        foreach (float step in StepLengths(points))
        {
            count++;
            length += step;
            if (length > targetLenght)
                break;
        }

        return count;
    }

    /// <summary>Whether a walker can go all the way to a point, or to the ground next to it.</summary>
    public static bool IsNavMeshPointReachable(WalkingAgent? navMeshAgent, Vector3 destinationPoint) =>
        navMeshAgent.Alive()
        && navMeshAgent.IsOnSurface
        && WalkingSurfaces.Current.TryFindNearest(destinationPoint, GroundReach, navMeshAgent.Kind, out Vector3 ground)
        && navMeshAgent.PathStatusTo(ground) == WalkPathStatus.Complete;

    /// <summary>An arrow that developers see for one frame. One without length has no head.</summary>
    public static void DrawArrow(Vector3 from, Vector3 to)
    {
        Vector3 way = to - from;
        Vector3 direction = way.Length() < 0.00001f ? Vector3.Zero : Vector3.Normalize(way);
        DebugLines.Draw(from, to, Color.White);
        DrawStroke(-135);
        DrawStroke(135);

        void DrawStroke(float degrees) =>
            DebugLines.Draw(to, to + Vector3.Transform(direction, Rotations.AboutY(degrees)), Color.White);
    }

    private static int ToIntOrZero(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>The distance of each point from the one before, 0 for the first.</summary>
    private static IEnumerable<float> StepLengths(IEnumerable<Vector3> points)
    {
        Vector3? previous = null;
        foreach (Vector3 point in points)
        {
            yield return Vector3.Distance(previous ?? point, point);
            previous = point;
        }
    }
}
