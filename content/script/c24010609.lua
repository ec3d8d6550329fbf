-- Aerolance Hangar
local s = GetID()

function s.isSpell(card) return card:IsSpell() and card:IsSetCard(0x115) end

function s.scrap(e, p)
  if Duel.SendToGrave(e:GetTargets()) > 0 then Duel.Draw(p, 1) end
end

function s.refit(e, p)
  local stock = Duel.Find(s.isSpell, p, LOCATION_GRAVE) -- without a field spell that the next one throws out
  for _ = 1, math.min(3, e:GetHandler():GetFlagEffect(1)) do
    local spell = aux.SetFrom(p, function(card) return stock:Contains(card) end, LOCATION_GRAVE)
    if spell then aux.Change(spell, EFFECT_LEAVES_FIELD_TO, LOCATION_REMOVED, RESET_LEAVE) end
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1, target = aux.Target(nil, LOCATION_ONFIELD, 0, 1, 1, SELECT_TO_GRAVE), operation = s.scrap,
    condition = function(_, p) return Duel.CountCards(p, LOCATION_DECK) >= 10 end,
  }, aux.Draws(1)))
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_CHAINING, filter = function(card) return card ~= c and s.isSpell(card) end,
    condition = function(_, p) return Duel.GetChainPlayer() == p and Duel.IsChainActivation() end,
    operation = function() c:RegisterFlagEffect(1, RESET_PHASE + PHASE_END) end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_SZONE, desc = 1, count = 1, key = 2, operation = s.refit,
    condition = function(e) return e:GetEventValue() == PHASE_END and c:GetFlagEffect(1) > 0 end,
  }, aux.SetsFromDeck(s.isSpell, LOCATION_GRAVE)))
end
