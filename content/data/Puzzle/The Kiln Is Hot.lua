--[[message
No new rule this time. Every card here has one place where it is needed.
Something under that lid is still glowing, and you have 500 life points left. Win this turn.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 500, 0, 0)
Debug.SetPlayerInfo(1, 5300, 0, 0)

-- you
Debug.AddCard(200180, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Kilnmother Oressa
Debug.AddCard(201160, 0, 0, LOCATION_MZONE, 1, POS_FACEUP_ATTACK) -- Night Post Rider
Debug.AddCard(26412047, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Trouble at the Ford
Debug.AddCard(8842266, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Two Sides of a Warm Coin

-- your opponent
Debug.AddCard(31305911, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_DEFENSE) -- Cinderling Doorstop
Debug.AddCard(26302522, 1, 1, LOCATION_MZONE, 3, POS_FACEDOWN_DEFENSE) -- Cinderling in a Warming Pan

Debug.ReloadFieldEnd()
Debug.ShowHint("Something under that lid is still glowing, and you have 500 life points left. Win this turn.")
aux.BeginPuzzle()

--[[
Solution:
Activate Trouble at the Ford on Cinderling Doorstop.
Destroy the face-down monster with the effect of Kilnmother Oressa.
Deal damage with Two Sides of a Warm Coin, then attack with both monsters.
]]
-- > activate Trouble at the Ford
-- > choose Cinderling Doorstop
-- > activate Kilnmother Oressa
-- > choose Cinderling in a Warming Pan
-- > activate Two Sides of a Warm Coin
-- > option 2
-- > attack with Kilnmother Oressa
-- > attack with Night Post Rider
