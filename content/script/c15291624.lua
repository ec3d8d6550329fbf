-- Voltwyrm Thunderhead
local s = GetID()

function s.isThunder(m) return m:IsRace(RACE_THUNDER) end

function s.isTribute(m) return s.isThunder(m) and m:IsType(TYPE_EFFECT) and not m:IsType(TYPE_FUSION) end

-- For each player, the last turn in which they activated a Thunder monster in their hand.
local lastThunder = {}

function s.isThunderInHand() return Duel.GetChainLocation() == LOCATION_HAND and aux.IsThunder(Duel.GetChainCard()) end

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, s.isThunder, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_CHAINING, any = true, range = LOCATION_EXTRA | LOCATION_MZONE | LOCATION_GRAVE | LOCATION_REMOVED, condition = s.isThunderInHand,
    operation = function() lastThunder[Duel.GetChainPlayer()] = Duel.GetTurn() end,
  })
  aux.AddTributeWay(c, LOCATION_EXTRA, s.isTribute, function(_, p) return lastThunder[p] == Duel.GetTurn() end)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_SEARCH, targetRange = {0, 1}})
  aux.AddBanishInstead(c, s.isThunder)
end
