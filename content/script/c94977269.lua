-- Gloamrig Turnstile
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsFusionSetCard(0x9D) end, function(m) return m:IsAttribute(ATTRIBUTE_DARK) end)
  c:EnableReviveLimit()
  local passedIn = {}
  local function now() return Duel.GetTurn() << 16 | c:GetExitCount() end -- whoever passed before it left and came back may pass again
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_SPECIAL_SUMMONED, urgent = true,
    filter = function(m) return m ~= c end,
    operation = function(e) passedIn[e:GetEventReasonPlayer()] = now() end,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_SPECIAL_SUMMON, targetRange = {1, 1},
    filter = function(_, _, p) return passedIn[p] == now() end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE,
  }, aux.Recovers(function(card) return not card:IsMonster() and card:IsSetCard(0x9D) end)))
end
