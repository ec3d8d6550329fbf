--[[message
Before a card resolves, a Quick-Play Spell or a Trap can be activated in answer. That makes a chain, which resolves backwards: last card first. Your Main Phase does not come back if your opponent answers as you leave it.
Both Spells need an empty field. Answer the first with the second.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 3000, 0, 0)

-- you
Debug.AddCard(911883, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Somebody at the Door
Debug.AddCard(52340444, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Aerolance Decoy
Debug.AddCard(201260, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- The Moor, Awake
Debug.AddCard(201040, 0, 0, LOCATION_DECK, 0, POS_FACEDOWN_DEFENSE) -- Lantern Moth

Debug.ReloadFieldEnd()
Debug.ShowHint("Both Spells need an empty field. Answer the first with the second.")
aux.BeginPuzzle()

--[[
Solution:
Activate Somebody at the Door and chain Aerolance Decoy.
Tribute both monsters for The Moor, Awake, and attack.
]]
-- > activate Somebody
-- > chain Aerolance
-- > summon The Moor
-- > attack with The Moor
