/*
 * Checks that settings read from deployment.json fall back to the caller's default when they can't
 * be used. Digits in quotes still pass as a number, and an override wins over the file.
 */
#include "engine/Files.h"
#include "shell/Deployment.h"
#include "support/AppTest.h"

using DeploymentTest = AppTest;

TEST_F(DeploymentTest, WhatIsMissingOrOfAnotherTypeKeepsItsDefault) {
  EXPECT_EQ(Deployment::Text("host", "none"), "none");
  Files::Write("deployment.json", R"({"host": "10.0.0.1", "port": 80, "digits": "81", "on": true})");
  EXPECT_EQ(Deployment::Text("host", "none"), "10.0.0.1");
  EXPECT_EQ(Deployment::Number("port", 1), 80);
  EXPECT_EQ(Deployment::Number("digits", 1), 81);
  EXPECT_EQ(Deployment::Number("host", 1), 1);
  EXPECT_TRUE(Deployment::Flag("on"));
  Deployment::Override("port", 82);
  EXPECT_EQ(Deployment::Number("port", 1), 82);

  // A file cut short also drops the host read before.
  Files::Write("deployment.json", R"({"host": )");
  EXPECT_EQ(Deployment::Text("host", "none"), "none");
  EXPECT_EQ(TimesLogged("is no JSON object"), 1);
}
