namespace Oskavel.Game.Core.Numbers;

public static class Combinator
{
    /// <summary>1 × 2 × … × n; correct up to 12.</summary>
    public static int Factorial(int n) => MathExt.Factorial(n);

    /// <summary>How many choices of k elements there are among n; correct up to n = 12.</summary>
    public static int GetCombinationsCount(int n, int k) => Factorial(n) / (Factorial(n - k) * Factorial(k));

    /// <summary>Every choice of so many elements, each in the order of the input: of a, b and c taken by two ab, ac and bc.</summary>
    public static List<List<T>> GetCombinations<T>(List<T> inputList, int combinationLength) where T : struct
    {
        var combinations = new List<List<T>>();
        if (combinationLength <= 0)
            return combinations;

        for (int i = 0; i <= inputList.Count - combinationLength; i++)
        {
            if (combinationLength == 1)
            {
                combinations.Add([inputList[i]]);
                continue;
            }

            foreach (List<T> rest in GetCombinations(inputList[(i + 1)..], combinationLength - 1))
                combinations.Add([inputList[i], .. rest]);
        }

        return combinations;
    }
}
