/// <summary>
/// One trivial assertion shows that the test project builds and runs.
/// </summary>
public class SmokeTests { [Fact] public void Works() => 1.ShouldBe(1); }
