using System.Security.Cryptography;
using System.Text;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestCaseOrderer("Noxa.Tests.TestLanes", "Quillmere.Game.Tests")]

namespace Noxa.Tests;

/// <summary>
/// Keeps the share of the tests that belongs to this process, such as "2of6". Each test falls into exactly one, by its name.
/// </summary>
public sealed class TestLanes : ITestCaseOrderer
{
    public IEnumerable<T> OrderTestCases<T>(IEnumerable<T> testCases) where T : ITestCase =>
        Environment.GetEnvironmentVariable("TEST_LANE")?.Split("of") is [var lane, var lanes]
            ? testCases.Where(test => Spread(test.DisplayName) % uint.Parse(lanes) == uint.Parse(lane))
            : testCases;

    /// <summary>A text's own hash code is another in each process.</summary>
    private static uint Spread(string name) => BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes(name)));
}
