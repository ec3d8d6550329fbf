-- Voltwyrm Right Overhead
local s = GetID()

function s.answersOwnThunder(_, p)
  return Duel.GetChainPlayer() == p and Duel.GetChainLocation() == LOCATION_HAND and aux.IsThunder(Duel.GetChainCard())
end

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsFusionSetCard(0x11C) end, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({event = EVENT_CHAINING, condition = s.answersOwnThunder}, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
  aux.AddBanishInstead(c, nil, 2)
end
