namespace Modules.General;

/// <summary>Marks values that remote tests may change. The class sets all defaults in its constructor; the test's file fills members in by their names.</summary>
public interface IAbTestData;
